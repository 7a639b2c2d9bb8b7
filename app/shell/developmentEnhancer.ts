import type { StoreEnhancer } from 'redux';

/** A developer may offer a store enhancer here while looking for a fault; none is shipped. */
export const developmentEnhancer: { createEnhancer?: () => StoreEnhancer } = {};
