/** Whether a picture is a drawing: by its address, or by the picture of the app that stands for it. */
export const isSvgImage = (url: string, icon?: unknown): boolean =>
  url.includes('.svg') ||
  (typeof icon === 'object' && icon !== null && !(icon as { default?: unknown }).default);
