/*
 * Builds one entry per `updateStatus`, the same for every country because the market is not used.
 * The `major` prompt explains in a paragraph that the version is out of use and offers just the
 * update; the `minor` one has a headline and a second button to put it off.
 */
import { entry, image, richText, texts, type Content } from '../authoring';

/**
 * Spread into both entries, so the two links become top-level fields of each prompt.
 */
const stores = {
  appStoreUrl: 'https://apps.example/vyn/ios',
  playStoreUrl: 'https://apps.example/vyn/android',
};
const update = texts('Update now', 'Mettre à jour', 'アップデート', 'อัปเดตเลย');
/**
 * Only the `major` prompt shows this. It tells people that they cannot order, which would be
 * untrue for a `minor` update.
 */
const lead = texts(
  'This version can no longer take orders. The new one is ready for you.',
  'Cette version ne peut plus prendre de commandes. La nouvelle vous attend.',
  'このバージョンではご注文いただけなくなりました。新しいバージョンをご利用ください。',
  'เวอร์ชันนี้สั่งอาหารไม่ได้แล้ว เวอร์ชันใหม่พร้อมให้คุณใช้งาน',
);

/** The two update prompts; the versions that call for them stand in the tenant settings. */
export const appUpdate: Content = () => [
  entry('appUpdate', {
    updateStatus: 'major',
    updateIcon: image('emoji/rocket.webp'),
    backgroundImage: image('dishes/classic-burger.webp'),
    updateDescription: entry('updateDescription', {
      shortText: texts(
        'Time for an update',
        'Une mise à jour est prête',
        'アップデートのお願い',
        'ถึงเวลาอัปเดต',
      ),
      longText: texts('Get the new Vyn', 'Le tout nouveau Vyn', '新しいVyn', 'Vyn โฉมใหม่'),
      richText: richText(lead),
    }),
    updateButton: entry('button', { buttonText: update }),
    ...stores,
  }),
  entry('appUpdate', {
    updateStatus: 'minor',
    updateIcon: image('icons/red/update.svg'),
    updateDescription: entry('updateDescription', {
      headline: texts(
        'A better Vyn is ready. Update now?',
        'Un meilleur Vyn est prêt. Mettre à jour?',
        '新しいVynができました。アップデートしますか？',
        'Vyn ที่ดีกว่าเดิมพร้อมแล้ว อัปเดตเลยไหม',
      ),
    }),
    updateButton: entry('button', { buttonText: update }),
    cancelButton: entry('button', {
      buttonText: texts('Not now', 'Plus tard', '今はしない', 'ไว้ทีหลัง'),
    }),
    ...stores,
  }),
];
