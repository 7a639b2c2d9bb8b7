/** The newer vocabulary of the app: fixed words, formats and limits by name. */
export * from './analytics';
export * from './basket';
export * from './content';
export * from './deviceStorage';
export * from './display';
export * from './formats';
export * from './limits';
export * from './links';
export * from './loyalty';
export * from './menu';
export * from './orders';
export * from './payments';
export * from './profile';
export * from './shell';
export * from './storeHours';
export * from './unread';
