import { useEffect, useState } from 'react';

import { initializeQueueIt } from '@/utils/waitingRoom';

/** Keeps a busy screen behind the waiting room while it is open. True once the customer may go on. */
export function useWaitingRoom(queueName: string): boolean {
  const [isAdmitted, setAdmitted] = useState(false);
  useEffect(() => {
    let isHere = true;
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
      void gate.then((periodicCheck) => clearInterval(periodicCheck));
    };
  }, [queueName]);
  return isAdmitted;
}
