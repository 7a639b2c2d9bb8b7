import { store } from '@/store/handle';
import { type KeptList, keptList } from '@/utils/device/keptList';
import { authentication } from '@/utils/ports';

/*
 * What the device notes of payments under way. A bank approves when it likes, also after a member has signed
 * out. So that they do not pay again when they come back, something of their notes stays, for nobody
 * else.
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

type WhatStays = (note: never) => object;

const kinds = new Map<string, WhatStays>();

/**
 * Registers what stays of a feature's notes when their member signs out: what keeps them from paying twice,
 * and nothing personal.
 */
export function registerPaymentNotes(key: string, whatStays: WhatStays): void {
  kinds.set(key, whatStays);
}

/** Called when a member signs out. Of a deleted account, or of somebody without an id, nothing stays. */
export async function leavePaymentNotes(leftBy: string, isDeleted = false): Promise<void> {
  const leave = ([key, whatStays]: [string, WhatStays]) =>
    keptList<PaymentNote>(key).change((notes) =>
      notes.flatMap((note) => {
        if (note.leftBy && note.leftBy !== leftBy) return [note];
        return leftBy && !isDeleted ? [{ ...whatStays(note as never), leftBy }] : [];
      }),
    );
  await Promise.all([...kinds].map(leave));
}
