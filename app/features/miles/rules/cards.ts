import type { CardType, MilesUser, PointBalance } from '@/records/miles';
import * as types from '@/store/actionTypes';

export const RAKUTEN_PENDING = '-1';
export const DEFAULT_FAILURE = 'something went wrong';

export const isLinked = (user: MilesUser, card: CardType): boolean =>
  Boolean(
    { vyn: user.VYN_Card && user.VYN_PIN, ponta: user.PontaId, rakuten: user.RakutenId }[card],
  );

/** The part of Ponta's member id that is printed on its card. */
export const pontaNumber = (pontaId = ''): string => pontaId.slice(-15);

export const isCardId = (text: string): boolean => /^[0-9]{16}$/.test(text);
export const isPin = (text: string): boolean => /^[0-9]{4}$/.test(text);

export const isInMaintenance = ({ ResultCode = '' }: PointBalance): boolean =>
  String(ResultCode).indexOf('M') === 1;

export type Selection =
  | 'vyn Card details View'
  | 'vyn form'
  | 'ponta details View'
  | 'rakuten details View'
  | 'Rakuten terms and conditions';

type RowAction = { open: Selection } | { unlinkFirst: CardType } | 'pontaSignIn';

/** A member has one point service at most: asking for the other offers to unlink this one. */
export function rowAction(user: MilesUser, card: CardType): RowAction {
  const has = isLinked(user, card);
  if (card === 'vyn') return { open: has ? 'vyn Card details View' : 'vyn form' };
  const other = card === 'ponta' ? 'rakuten' : 'ponta';
  if (isLinked(user, other)) return { unlinkFirst: other };
  if (has) return { open: `${card} details View` };
  return card === 'ponta' ? 'pontaSignIn' : { open: 'Rakuten terms and conditions' };
}

const messageKeys = new Map<string, string>([
  ['G83', types.VYN_CARD_EXPIRED_ERROR_MESSAGE],
  ['G65', types.VYN_CARD_NUMBER_OR_PIN_WRONG_ERROR_MESSAGE],
  ['G42', types.VYN_CARD_NUMBER_OR_PIN_WRONG_ERROR_MESSAGE],
]);

/** Why the prepaid card was refused, with the codes that customer care asks for. */
export function getErroMessageFromCode(lookUp = (key: string) => key, code = '', subCode = '') {
  const text = lookUp(messageKeys.get(code) ?? types.VYN_CARD_GENERAL_ERROR_MESSAGE);
  return code || subCode ? `${text}(${code && `${code} ,`}${subCode})` : text;
}
