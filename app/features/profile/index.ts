export * from './actions';
export { renderCookieInlineMessage } from './CookieNotice';
