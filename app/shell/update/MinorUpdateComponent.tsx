/*
 * Draws the optional update prompt as a bottom sheet filled from the CMS. Both ways out go through
 * `handleAppUpdate`, which notes the offered version in the store; accepting also opens the shop.
 */
import { StyleSheet } from 'react-native';
import { useDispatch } from 'react-redux';

import { ContentfulImage } from '@/components/pictures/ContentfulImage';
import { replayPrivacy } from '@/components/sessionReplay';

import { BottomSheet } from '../BottomSheet';
import { handleAppUpdate } from './handleAppUpdate';
import { useContentfulAppUpdate } from './useContentfulAppUpdate';

/** Offers a newer version. However it is closed, that version is not offered again. */
export function MinorUpdateComponent({ nextAppVersion }: { nextAppVersion: string }) {
  const dispatch = useDispatch();
  const content = useContentfulAppUpdate('minor');
  // No address, no offer: this covers loading, a failed request and a missing entry.
  if (!content.updateUrl) return null;

  // With 5.11.0 noted, `dueUpdate` compares 5.11.0 with a minimum of 5.11.0 and finds nothing due.
  // `useUpdateType` still returns the prompt chosen in this run, so the sheet's disappearance is
  // up to BottomSheet.
  return (
    <BottomSheet
      testID="minor-update-modal"
      {...replayPrivacy('fs-unmask')}
      icon={
        <ContentfulImage
          imageUrl={content.updateIconUrl}
          width="51"
          height="63"
          styles={styles.icon}
          alt={content.updateIconAltTxt}
        />
      }
      description={content.updateDescription.headline}
      cancelButtonLabel={content.cancelBtnLabel}
      submitButtonLabel={content.updateBtnLabel}
      onCancel={() => handleAppUpdate(dispatch, nextAppVersion, false)}
      onSubmit={() => handleAppUpdate(dispatch, nextAppVersion, true, content.updateUrl)}
    />
  );
}

const styles = StyleSheet.create({ icon: { width: 51, height: 63, resizeMode: 'contain' } });
