import { isShopBuild } from '@/config/build';
import { config } from '@/config/reader';
import { record } from '@/platform/recorder';

/*
 * The gateways' own kits are not part of this code base. In their place a person answers a test
 * sheet, which is a page of the back end; whether an order is paid, only the back end says.
 */

/** Read once, so that no key replaced later can switch test payments on in a production build. */
export const hasTestSheets = !isShopBuild();

interface TestSheet {
  uri: string;
  /** Receives the page's messages. The page gets the result back. */
  hear: (text: string) => Promise<unknown>;
  close: () => void;
}

let shown: TestSheet | undefined;
const listeners = new Set<() => void>();

export const shownSheet = () => shown;

export function onSheetChange(listener: () => void) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

function show(sheet: TestSheet | undefined) {
  shown = sheet;
  listeners.forEach((listener) => listener());
}

/** Throws where the kit is not available. */
export function sheetAddress(name: string, values: object): string {
  const base = hasTestSheets && config('PAYMENT_TEST_SHEETS_URL');
  if (!base) throw new Error(`The payment kit "${name}" is not available`);
  return `${base}/${name}?values=${encodeURIComponent(JSON.stringify(values))}`;
}

export function parseMessage<Message>(text: string | undefined): Message | undefined {
  try {
    return JSON.parse(text ?? '') as Message;
  } catch {
    return undefined;
  }
}

/** Gives the sheet's answer, and nothing when the person closes it. */
export async function askSheet<Answer>(
  name: string,
  values: object,
  onRemove?: (id: string) => Promise<boolean>,
): Promise<Answer | undefined> {
  const uri = sheetAddress(name, values);
  record('paymentKits', name);
  return showSheet(uri, onRemove);
}

/** The same for a sheet at any address. */
export function showSheet<Answer>(
  uri: string,
  onRemove?: (id: string) => Promise<boolean>,
): Promise<Answer | undefined> {
  shown?.close();
  return new Promise((resolve) => {
    const end = (answer?: Answer) => {
      if (shown === sheet) show(undefined);
      resolve(answer);
    };
    const sheet: TestSheet = {
      uri,
      close: () => end(),
      hear: async (text) => {
        const message = parseMessage<{ remove?: string; answer?: Answer | null }>(text);
        if (message?.remove)
          return { id: message.remove, isRemoved: await onRemove?.(message.remove) };
        if (message?.answer !== undefined) end(message.answer ?? undefined);
      },
    };
    show(sheet);
  });
}
