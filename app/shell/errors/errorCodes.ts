/** The global error codes that are no HTTP status. */
export const ErrorCode = {
  /** The app itself failed: only a restart helps. */
  Default: 'JSErrorMessage',
  AppError: 'appError',
  ConfigApiError: 'configAPIErrorMessage',
} as const;
