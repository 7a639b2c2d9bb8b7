/** A store's status message is a code and, after "||", a reason. Either may be missing. */
export function readStatusMessage(message?: string | null) {
  const [code = '', reason = ''] = (message ?? '').split('||').map((part) => part.trim());
  return { code, reason };
}

interface Circumstances {
  canPlaceOrder: boolean;
  /** The codes that mean an emergency, and whether the country tells its customers of those. */
  storeCloseStatusMessages: readonly string[];
  checkIsProductAvailableMeridiFlag: boolean;
}

/** What the offline sheet has to say. An ordinary closed store needs none: its buttons say so. */
export function closureOf(
  message: string | null | undefined,
  { canPlaceOrder, storeCloseStatusMessages, checkIsProductAvailableMeridiFlag }: Circumstances,
): { reason: string } | undefined {
  const { code, reason } = readStatusMessage(message);
  const isEmergency = storeCloseStatusMessages.includes(code) && !canPlaceOrder;
  return reason || (isEmergency && checkIsProductAvailableMeridiFlag) ? { reason } : undefined;
}
