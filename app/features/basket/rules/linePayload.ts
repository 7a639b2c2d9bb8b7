/** A group of a selection, or of a basket line, which writes nested groups with a capital. */
interface SourceGroup {
  id: string;
  name?: string;
  modifiers?: SourceOption[];
}

interface SourceOption {
  id: string;
  name?: string;
  unitPrice?: number;
  quantity?: number;
  isAdded?: boolean;
  modgrps?: SourceGroup[];
  modGrps?: SourceGroup[];
}

interface PayloadGroup {
  id: string;
  name?: string;
  modifiers: {
    id: string;
    name?: string;
    unitPrice?: number;
    quantity: number;
    isAdded: true;
    modgrps: PayloadGroup[];
  }[];
}

const getModGrpsData = (option: SourceOption, isFromCart: boolean): PayloadGroup[] =>
  getPayload(isFromCart ? option.modGrps : option.modgrps, isFromCart);

function getModGrpsPayload(
  options: SourceOption[],
  isFromCart: boolean,
): PayloadGroup['modifiers'] {
  return options.flatMap((option) => {
    // An option on a basket line was chosen: without a quantity it counts once.
    const { id, name, unitPrice, quantity = isFromCart ? 1 : 0, isAdded } = option;
    if (quantity <= 0 || (isFromCart && isAdded === false)) return [];
    const modgrps = getModGrpsData(option, isFromCart);
    return { id, name, unitPrice, quantity, isAdded: true, modgrps };
  });
}

/**
 * The `modGrps` of a basket request, from a selection or from a line that is sent again. Every group
 * is sent; a default that was taken off is told by its absence alone.
 */
export function getPayload(groups: SourceGroup[] | undefined, isFromCart = false): PayloadGroup[] {
  return (groups ?? []).map(({ id, name, modifiers = [] }) => ({
    id,
    name,
    modifiers: getModGrpsPayload(modifiers, isFromCart),
  }));
}
