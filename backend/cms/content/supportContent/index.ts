import type { Content } from '../../authoring';
import { alerts } from './alerts';

/** Texts that screens ask for by their title, one file each. */
export const supportContent: Content = () => [alerts()];
