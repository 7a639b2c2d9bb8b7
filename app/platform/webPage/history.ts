/** The addresses that a frame has shown. A browser's own history belongs to the app's screens. */
interface PageHistory {
  addresses: string[];
  at: number;
  /** Counts the loads that the app began, and names what the last one asked for. */
  load: { count: number; address: string };
}

export const historyFrom = (address: string): PageHistory => ({
  addresses: [address],
  at: 0,
  load: { count: 0, address },
});

export function moved(history: PageHistory, steps: number): PageHistory {
  const at = history.at + steps;
  const address = history.addresses[at];
  if (address === undefined) return history;
  return { ...history, at, load: { count: history.load.count + 1, address } };
}

export const followed = (history: PageHistory, address: string): PageHistory =>
  moved({ ...history, addresses: [...history.addresses.slice(0, history.at + 1), address] }, 1);

/** The page has gone elsewhere by itself, through a form or a redirect. */
export function arrived(history: PageHistory, address: string): PageHistory {
  if (history.addresses[history.at] === address) return history;
  const addresses = history.addresses.map((old, index) => (index === history.at ? address : old));
  return { ...history, addresses };
}
