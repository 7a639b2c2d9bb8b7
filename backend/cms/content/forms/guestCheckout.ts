/*
 * Describes the guest checkout form as data: each field carries its label, its limits and the
 * pattern its value must match. Most of it is the same everywhere; the phone number's mask and
 * pattern come from the tenant's settings, and South Africa's phone field also gets a button.
 */
import { tenantRecord } from '../../../shared/tenants';
import { entry, type Market, richText, texts } from '../../authoring';

/**
 * The given fields are spread last, so they win over the defaults. The marketing checkbox replaces
 * both `type` and `required`, while the one for the terms replaces only `type` and so stays
 * mandatory.
 */
const field = (name: string, fields: Record<string, unknown>) =>
  entry('formField', { name, type: 'input', required: true, ...fields });

/** Letters of any script. */
const NAME = '^[^0-9<>@]+$';

/**
 * Serves as the label, as the link's text and as the end of a sentence: "J’accepte les" plus
 * "conditions d’utilisation". That is why the French begins with a small letter.
 */
const terms = texts('Terms of use', 'conditions d’utilisation', '利用規約', 'ข้อกำหนดการใช้งาน');

/** What guests enter for an order. Values are sent under the fields' names. */
export const guestCheckout = ({ tenantCode }: Market) => {
  // The mask is sent with spaces for dashes, so 000-000 would become 000 000. The pattern travels
  // as the expression's `source`, which is its text without slashes or flags; a rule that relies
  // on a flag would be lost.
  const { checkout } = tenantRecord(tenantCode).componentOptions;
  return entry('form', {
    title: 'Guest checkout',
    page: 'GuestCheckOut',
    channel: 'app',
    formField: [
      field('firstName', {
        label: texts('First name', 'Prénom', '名', 'ชื่อ'),
        dataType: 'text',
        pattern: NAME,
        maxLength: 40,
      }),
      field('lastName', {
        label: texts('Last name', 'Nom', '姓', 'นามสกุล'),
        dataType: 'text',
        pattern: NAME,
        maxLength: 40,
      }),
      field('email', {
        label: texts('Email', 'Courriel', 'メールアドレス', 'อีเมล'),
        dataType: 'email',
        pattern: '^[^@\\s]+@[^@\\s]+\\.[^@\\s]+$',
        maxLength: 80,
      }),
      field('phoneNumber', {
        label: texts('Phone number', 'Téléphone', '電話番号', 'เบอร์โทรศัพท์'),
        dataType: 'tel',
        phoneNumberMask: checkout.phoneNumberMask.replaceAll('-', ' '),
        pattern: checkout.phoneNumberRegExp.source,
        // With a button, the phone number must be verified with a code.
        ...(tenantCode === 'za' && { buttonText: 'Send code' }),
        description: richText(
          texts('Your phone number', 'Votre numéro', '電話番号', 'เบอร์โทรศัพท์ของคุณ'),
          texts(
            'We only call about this order.',
            'Nous n’appelons qu’au sujet de cette commande.',
            'ご注文に関するご連絡にのみ使用します。',
            'เราจะโทรเฉพาะเรื่องคำสั่งซื้อนี้เท่านั้น',
          ),
        ),
      }),
      field('marketingOptIn', {
        type: 'checkbox',
        required: false,
        label: texts(
          'Send me offers',
          'Envoyez-moi des offres',
          'お得情報を受け取る',
          'รับข่าวโปรโมชัน',
        ),
        description: richText(
          texts(
            'Send me offers and news',
            'Envoyez-moi des offres et des nouvelles',
            'お得情報とお知らせを受け取る',
            'ส่งโปรโมชันและข่าวสารให้ฉัน',
          ),
        ),
        optionalDescription: richText(texts('By', 'Par', '受け取り方法', 'ช่องทาง')),
        values: [texts('Email', 'Courriel', 'メール', 'อีเมล'), 'SMS'],
      }),
      field('termsAndConditions', {
        type: 'checkbox',
        dataType: 'linktext',
        label: terms,
        rnaDescription: [texts('I accept the', 'J’accepte les', '同意する：', 'ฉันยอมรับ'), terms],
        links: [entry('link', { linkText: terms, externalurl: '/terms/true' })],
      }),
    ],
  });
};
