export * from './coupons';
export * from './local';
export * from './requests';
