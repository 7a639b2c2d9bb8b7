/**
 * Holds the wording of the sign-in and registration pages in four languages and picks one of them
 * for a request. The English object sets the keys, the other three are typed after it, and
 * pageTexts looks the wanted language up in a table of all four. Some texts serve twice:
 * passwordRule is both the hint in the password label and the error message. Its 8 characters
 * repeat the minimum in checkRegistration, so a new minimum means changing that check and all four
 * languages.
 */
const en = {
  signIn: 'Sign in',
  signInLead: 'Your favourites and offers are waiting.',
  email: 'Email',
  password: 'Password',
  wrongPassword: 'This email and password do not match. Please check both.',
  newHere: 'Create an account',
  asGuest: 'Continue as guest',
  register: 'Create account',
  registerLead: 'Order faster, and never miss an offer.',
  givenName: 'First name',
  familyName: 'Last name',
  phone: 'Mobile number',
  postalCode: 'Postcode',
  passwordRule: 'At least 8 characters',
  terms: 'I accept the terms of use and the privacy policy.',
  marketing: 'Send me offers and news by email.',
  haveAccount: 'I have an account',
  missing: 'Please fill this in',
  badEmail: 'Please enter a full email address',
  badPhone: 'Please enter a mobile number, digits only',
  emailTaken: 'There is an account with this email already',
  mustAccept: 'Please accept the terms to go on',
};

/**
 * Taken from the English texts, so a key added there fails to compile in the other languages until
 * each has a translation. The values are plain strings, so their wording is free.
 */
export type PageTexts = typeof en;

const fr: PageTexts = {
  signIn: 'Se connecter',
  signInLead: 'Vos favoris et vos offres vous attendent.',
  email: 'Courriel',
  password: 'Mot de passe',
  wrongPassword: 'Ce courriel et ce mot de passe ne correspondent pas. Vérifiez les deux.',
  newHere: 'Créer un compte',
  asGuest: 'Continuer comme invité',
  register: 'Créer le compte',
  registerLead: 'Commandez plus vite et ne manquez aucune offre.',
  givenName: 'Prénom',
  familyName: 'Nom',
  phone: 'Numéro de mobile',
  postalCode: 'Code postal',
  passwordRule: 'Au moins 8 caractères',
  terms: 'J’accepte les conditions d’utilisation et la politique de confidentialité.',
  marketing: 'Envoyez-moi des offres et des nouvelles par courriel.',
  haveAccount: 'J’ai déjà un compte',
  missing: 'Veuillez remplir ce champ',
  badEmail: 'Veuillez saisir une adresse complète',
  badPhone: 'Veuillez saisir un numéro de mobile, en chiffres seulement',
  emailTaken: 'Un compte existe déjà avec ce courriel',
  mustAccept: 'Veuillez accepter les conditions pour continuer',
};

const ja: PageTexts = {
  signIn: 'ログイン',
  signInLead: 'お気に入りとクーポンがお待ちしています。',
  email: 'メールアドレス',
  password: 'パスワード',
  wrongPassword: 'メールアドレスとパスワードが一致しません。もう一度ご確認ください。',
  newHere: 'アカウントを作成',
  asGuest: 'ゲストとして続ける',
  register: '登録する',
  registerLead: 'ご注文がもっと早く、お得になります。',
  givenName: '名',
  familyName: '姓',
  phone: '携帯電話番号',
  postalCode: '郵便番号',
  passwordRule: '8文字以上',
  terms: '利用規約とプライバシーポリシーに同意します。',
  marketing: 'お得な情報をメールで受け取る。',
  haveAccount: 'アカウントをお持ちの方',
  missing: '入力してください',
  badEmail: 'メールアドレスを正しく入力してください',
  badPhone: '携帯電話番号を数字で入力してください',
  emailTaken: 'このメールアドレスはすでに登録されています',
  mustAccept: '続けるには規約への同意が必要です',
};

const th: PageTexts = {
  signIn: 'เข้าสู่ระบบ',
  signInLead: 'เมนูโปรดและโปรโมชันรอคุณอยู่',
  email: 'อีเมล',
  password: 'รหัสผ่าน',
  wrongPassword: 'อีเมลและรหัสผ่านไม่ตรงกัน กรุณาตรวจสอบอีกครั้ง',
  newHere: 'สร้างบัญชี',
  asGuest: 'ใช้งานต่อแบบผู้เยี่ยมชม',
  register: 'สร้างบัญชี',
  registerLead: 'สั่งได้เร็วขึ้น ไม่พลาดทุกโปรโมชัน',
  givenName: 'ชื่อ',
  familyName: 'นามสกุล',
  phone: 'หมายเลขมือถือ',
  postalCode: 'รหัสไปรษณีย์',
  passwordRule: 'อย่างน้อย 8 ตัวอักษร',
  terms: 'ฉันยอมรับข้อกำหนดการใช้งานและนโยบายความเป็นส่วนตัว',
  marketing: 'ส่งโปรโมชันและข่าวสารให้ฉันทางอีเมล',
  haveAccount: 'ฉันมีบัญชีอยู่แล้ว',
  missing: 'กรุณากรอกข้อมูล',
  badEmail: 'กรุณากรอกอีเมลให้ครบถ้วน',
  badPhone: 'กรุณากรอกหมายเลขมือถือเป็นตัวเลข',
  emailTaken: 'มีบัญชีที่ใช้อีเมลนี้แล้ว',
  mustAccept: 'กรุณายอมรับข้อกำหนดเพื่อดำเนินการต่อ',
};

/**
 * The keys must be lower-case language codes without a region, because pageTexts reduces what it
 * is given to that form before it looks here. A new language needs an entry here as well as its
 * object.
 */
const languages: Record<string, PageTexts> = { en, fr, ja, th };

/**
 * Returns the language along with the texts, because the choice may differ from what was asked for
 * and the page has to declare the language it is really written in.
 */
export function pageTexts(language: string | undefined) {
  // Keeps what stands before the first hyphen: "fr-CA" gives "fr" and "TH" gives "th". "de" has no
  // entry below and ends up as English, as does a missing language.
  const known = language?.split('-')[0].toLowerCase() ?? 'en';
  return known in languages
    ? { language: known, texts: languages[known] }
    : { language: 'en', texts: en };
}
