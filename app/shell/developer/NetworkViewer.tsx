/*
 * Draws a button that opens a modal page with the list of recorded requests. The open flag lives
 * here, apart from the one of the menu around it, so closing this page leaves that menu's flag as
 * it was.
 */
import { useState } from 'react';

import { VynButton } from '@/components/buttons/VynButton';
import { NETWORKLOGS } from '@/config/appConstants';
import { appStyles } from '@/theme/appStyles';
import { brandSansMedium } from '@/theme/fonts';

import { ModalPage } from '../ModalPage';
import { RequestList } from './RequestList';

/** Shows testers the web requests that the app has made. */
export default function NetworkViewer() {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <VynButton
        buttonText={NETWORKLOGS}
        onPress={() => setOpen(true)}
        customButtonStyles={appStyles.blackButton}
        textStyle={[appStyles.btnTextWhite, brandSansMedium()]}
      />
      <ModalPage title="Network Requests" isOpen={isOpen} onClose={() => setOpen(false)}>
        <RequestList />
      </ModalPage>
    </>
  );
}
