import { asyncStorageKeys } from '@/config/appConstants';
import { store } from '@/store/handle';
import { type KeptList, keptList } from '@/utils/device/keptList';
import { authentication } from '@/utils/ports';

/*
 * What the device notes of payments under way. A bank approves when it likes, also after a member has signed
 * out. So that they do not pay again when they come back, their notes stay: with their id alone, and for
 * nobody else.
 */

export interface PaymentNote {
  /** The id of the member who has signed out since. */
  leftBy?: string;
}

function isOwn({ leftBy }: PaymentNote): boolean {
  const { profileReducer, cartReducer } = store?.getState() ?? {};
  const own = [authentication().customerId, profileReducer?.customerId, cartReducer?.leftBy];
  return !leftBy || own.includes(leftBy);
}

/** The notes under this key, without those of other members. */
export function paymentNotes<Note extends PaymentNote>(key: string): KeptList<Note> {
  const notes = keptList<Note>(key);
  return {
    ...notes,
    read: async () => (await notes.read()).filter(isOwn),
    change: (changed) =>
      notes.change((all) => [...all.filter((note) => !isOwn(note)), ...changed(all.filter(isOwn))]),
  };
}

interface OrderNote extends PaymentNote {
  basketId: string;
  orderId: string;
  until?: number;
  isAwaited?: boolean;
  isTold?: boolean;
  isSeen?: boolean;
}

interface GiftCardNote extends PaymentNote {
  opened: { orderId?: string };
  isTaken?: boolean;
}

/** Called when a member signs out. Of a deleted account, or of somebody without an id, nothing stays. */
export async function leavePaymentNotes(leftBy: string, isDeleted = false): Promise<void> {
  const leave = <Note extends PaymentNote>(key: string, outlineOf: (note: Note) => Note) =>
    keptList<Note>(key).change((notes) =>
      notes.flatMap((note) => {
        if (note.leftBy && note.leftBy !== leftBy) return [note];
        return leftBy && !isDeleted ? [{ ...outlineOf(note), leftBy }] : [];
      }),
    );
  await Promise.all([
    leave<OrderNote>(
      asyncStorageKeys.ORDER_IN_PAYMENT,
      ({ basketId, orderId, until, isAwaited, isTold, isSeen }) => ({
        ...{ basketId, orderId, until, isAwaited, isTold, isSeen },
      }),
    ),
    leave<GiftCardNote>(asyncStorageKeys.GIFT_CARDS_IN_PAYMENT, ({ opened, isTaken }) => ({
      opened: { orderId: opened.orderId },
      isTaken,
    })),
  ]);
}
