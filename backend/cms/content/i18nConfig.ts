import { entry, texts, type Content } from '../authoring';

export const i18nConfig: Content = () => [
  entry('i18nConfig', {
    title: texts('English', 'Français', '日本語', 'ไทย'),
  }),
];
