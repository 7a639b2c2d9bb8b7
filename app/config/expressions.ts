/**
 * Expressions that check or clean what people type. Fields are tested at every keystroke, so each
 * expression has to reject a long text as fast as a short one: no part of a text may match in more
 * than one way.
 */

// ---- Contact and names
/** Runs of word characters joined by single dots or hyphens, "@", the same again, and an ending. */
export const emailRegex = /^\w+([.-]\w+)*@\w+([.-]\w+)*\.\w{2,4}$/;
export const nameRegex = /^[a-zA-Z]+$/;
/** Refuses accents, kana and Thai letters; the country's record has expressions that take them. */
export const userNameRegex = /^[a-zA-Z ]+$/;
export const nameRegexAU = /^(?=.*[a-zA-Z])[a-zA-Z'-]{1,100}$/;
export const AccountNameRegex = /^[A-Za-z0-9 ]{0,20}$/;
/** An Indian mobile number. Other countries bring their own rule. */
export const phoneNumberRegex = /^[6-9]\d{9}$/;

// ---- Orders and favourites
export const orderIdRegex = /^[a-zA-Z0-9]+$/;
/** `A-z` also takes the signs between the capitals and the small letters, as stored names have them. */
export const occasionRegex = /^[a-zA-z0-9? ,_-]{3,20}$/;

// ---- Addresses and search
export const addressRegex = /^[a-zA-Z0-9/ .,-]{0,40}$/;
export const addressLine2RegEx = /^[a-zA-Z0-9 ,/#@\-().]+$/;
/** Latin, kana, kanji and full-width characters; not only hyphens, apostrophes and blanks. */
export const regExforEnglishWithJapanAndNumber =
  /^(?=[-' ]*[^-' ])[a-zA-Z0-9\u3040-\u30FF\u4E00-\u9FAF\uFF00-\uFFEF\-' ]{1,100}$/;

// ---- Postcodes
export const postalCodeRegExAU = /^(0[289]\d{2}|[1-7]\d{3})$/;
export const postalCodeRegexCA = /^(?!.*[DFIOQU])[A-VXY]\d[A-Z] ?\d[A-Z]\d$/;
export const postalCodeRegexZA = /^(?=.*[1-9])[0-9]{4}$/;

// ---- Found anywhere in a text
export const numberRegex = /[0-9]/;
export const alphaNumericRegex = /[^a-zA-Z0-9 ]/;

// ---- For replacing. Never test with the global one: it keeps its position between two tests.
/** The part of a phone number that is hidden. */
export const maskMobileNumber = /^.{7}/g;
/** The three groups of a phone number that is shown whole. */
export const withoutPhoneMasking = /^\(?(\d{4})\)?[-. ]?(\d{3})[-. ]?(\d{3})$/;

// ---- The app does not use the rest.
export const favouriteOrderRegex = /^[A-Za-z0-9 ]{0,20}$/;
export const anniversaryNameRegexJP = /^[A-Za-z\u30A1-\u30F3\u3041-\u3093\u4E00-\u9FAF0-9 ]{0,20}$/;
export const errorMessageRegex = /^[a-zA-z0-9 ,_-]+$/;
export const postalCodeRegex = /^[0-9]{6}$/;
export const postalCodeRegexJP = /^(\d{3})-(\d{4})$/;
export const lowerCaseRegex = /[a-z]/;
export const upperCaseRegex = /[A-Z]/;
export const passwordRegex = /^(?=.*[a-z])(?=.*[A-Z])(?=.*[0-9])(?=.*[!@#$%^&*])(?=.{8,})/;
const specialRegex = /^[!@#$%^&*()_~`\-\w[\]{};:|,.<>/?]*$/;
export const allowedCharacterRegex = specialRegex;
export const vynGiftCardNumberRegex = /^\d{16}$/;
export const vynGiftCardPinRegex = /^\d{4}$/;
export const priceRegegx = /\.00$/;
// For replacing only, as above.
export const cardNumRegex = /-/g;
export const decimalPriceRegex = /[^\d.]/g;
