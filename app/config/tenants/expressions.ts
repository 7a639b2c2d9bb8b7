/**
 * Expressions for names and addresses in a country's own letters, given as they stand inside a
 * character class, beside the plain Latin ones.
 */
export const expressionsWith = (letters: string) => ({
  favouriteOrderRegex: new RegExp(`^[a-zA-Z${letters}0-9 ]{0,20}$`),
  occasionRegex: new RegExp(`^[a-zA-z${letters}0-9? ,_-]{3,20}$`),
  alphaNumericRegex: new RegExp(`[^a-zA-Z${letters}0-9 ]`),
  AccountNameRegex: new RegExp(`^[A-Za-z${letters}0-9 ]{0,20}$`),
  addressRegex: new RegExp(`^[a-zA-Z${letters}0-9/ .,-]{0,40}$`),
  nameRegexAU: new RegExp(`^(?=.*[a-zA-Z${letters}])[a-zA-Z${letters}'-]{1,100}$`),
  firstNameRegex: new RegExp(`^(?=.*[a-zA-Z${letters}])[a-zA-Z${letters}'-]{1,100}$`),
});
