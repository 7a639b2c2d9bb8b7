/*
 * Lists the choices in a member's settings, each a fixed code with a translated label and, for the
 * emails, a second line.
 */
import { entry, texts, type Texts } from '../../authoring';

/**
 * Without a `subValue` the spread receives `undefined` and adds nothing, so the entry lacks that
 * field altogether instead of holding an undefined one.
 */
const preference = (code: string, value: Texts, subValue?: Texts) =>
  entry('communicationPreference', { code, value, ...(subValue && { subValue }) });

/** What members can tick in their settings; analytics knows these five codes. */
export const preferences = () => [
  preference(
    'marketing-emails',
    texts('Offers by email', 'Offres par courriel', 'お得情報のメール', 'โปรโมชันทางอีเมล'),
    texts('Twice a month at most', 'Au plus deux fois par mois', '月2回まで', 'ไม่เกินเดือนละสองครั้ง'),
  ),
  preference(
    'receive-sms',
    texts('Offers by text message', 'Offres par texto', 'お得情報のSMS', 'โปรโมชันทาง SMS'),
  ),
  preference(
    'editor-pick',
    texts('Our picks of the menu', 'Nos coups de cœur', 'おすすめメニュー', 'เมนูแนะนำ'),
  ),
  preference(
    'vyn-news',
    texts('News from Vyn', 'Nouvelles de Vyn', 'Vynからのお知らせ', 'ข่าวจาก Vyn'),
  ),
  preference(
    'do-not-sell',
    texts(
      'Do not sell my information',
      'Ne pas vendre mes renseignements',
      '個人情報を販売しない',
      'ห้ามขายข้อมูลของฉัน',
    ),
  ),
];
