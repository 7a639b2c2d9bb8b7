/*
 * Holds a screen at its queue's gate while it is in front, and gives up its place in
 * `waitingRoomView` and its periodic check when it goes to the back, unmounts or changes queue.
 */
import { useEffect, useState } from 'react';

import { waitingRoomView } from '@/platform/waitingRoom';
import { initializeQueueIt } from '@/utils/ordering/waitingRoom';

/** Sends customers of a screen through the waiting room. True once they may go on. */
export function useWaitingRoom(queueName: string, isInFront = true): boolean {
  // Nothing sets this back to false, so a customer who was admitted stays so when the screen
  // returns to the front.
  const [isAdmitted, setAdmitted] = useState(false);
  useEffect(() => {
    if (!isInFront) return;
    let isHere = true;
    const leave = waitingRoomView.standBefore();
    let isQueueOpen = false;
    const gate = initializeQueueIt(
      queueName,
      (isOpen) => {
        isQueueOpen = isOpen;
      },
      () => isQueueOpen,
    );
    void gate.then(() => isHere && setAdmitted(true));
    return () => {
      isHere = false;
      leave();
      // The timer is known only once the gate resolves, so a screen that leaves earlier still has
      // it stopped then.
      void gate.then((periodicCheck) => clearInterval(periodicCheck));
    };
  }, [queueName, isInFront]);
  return isAdmitted;
}
