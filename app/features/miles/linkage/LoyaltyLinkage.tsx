/*
 * Lists the cards with their state and turns a press into the next step. For that, rowAction looks
 * at userMiles and answers with the Ponta sign-in, a selection for onSelect, or a card to unlink
 * first, which opens the confirmation. Apart from presses, a Ponta visit is resumed once the
 * member's UUID is known. The lockout is kept outside the mileage slice and bears only on the vyn
 * row.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import type { CardType } from '@/records/miles';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { Icon, layout, sized } from '../components/parts';
import { isLinked, RAKUTEN_PENDING, rowAction, type Selection } from '../rules/cards';
import { selectMileage } from '../slices/loyaltyMileageReducer';
import { isLockedOut } from '../steps/attempts';
import { redirectToPiontPaymentLogin, resumePontaVisit } from '../steps/linkPonta';
import { UnLinkConfirmatiomModal } from './UnLinkConfirmatiomModal';

/**
 * The order here is the order on screen. Rakuten has to stay last, since the V2 look takes away
 * its bottom border. The card names also go into the keys and testIDs.
 */
const rows = [
  { card: 'vyn', title: 'vynDetails', logo: Images.vyn_card_logo },
  { card: 'ponta', title: 'pontaCard', logo: Images.ponta_logo },
  { card: 'rakuten', title: 'rakutenCard', logo: Images.rakuten_logo },
] as const;

/** Looked at again whenever the member comes back, from the form for instance. */
function useIsLockedOut(): boolean {
  const isFocused = useIsFocused();
  // Locked until the first answer arrives, so that the vyn row cannot be pressed before it is
  // known. On a later return the previous answer holds until the new one is in.
  const [isLocked, setLocked] = useState(true);
  useEffect(() => {
    if (isFocused) void isLockedOut(Date.now()).then(setLocked);
  }, [isFocused]);
  return isLocked;
}

interface Props {
  renderV2UI: boolean;
  onSelect?: (selection: Selection) => void;
}

/** One row for each card that a member can link. */
export function LoyaltyLinkage({ renderV2UI, onSelect }: Props) {
  const dispatch = useDispatch();
  const { userMiles } = useSelector(selectMileage);
  const rakutenComingSoon = useTenantValue('rakutenComingSoon', false);
  const isLocked = useIsLockedOut();
  // Taken from the action and not from the row pressed. While it is set the confirmation is shown,
  // and closing that sets it back to undefined.
  const [toUnlink, setToUnlink] = useState<CardType>();
  const { run } = useAttempt();

  const uuid = userMiles.MilesUUID;
  // There is no UUID until the member has been read, so this waits for one and runs again if it
  // changes.
  useEffect(() => {
    if (uuid) resumePontaVisit(dispatch, uuid);
  }, [uuid, dispatch]);

  function press(card: CardType) {
    const action = rowAction(userMiles, card);
    // The plain string has to be ruled out first, because the "in" test below throws on anything
    // but an object.
    if (action === 'pontaSignIn') {
      void run((isWanted) => redirectToPiontPaymentLogin(dispatch, uuid, isWanted));
    } else if ('open' in action) onSelect?.(action.open);
    else setToUnlink(action.unlinkFirst);
  }

  return (
    <View>
      {rows.map(({ card, title, logo }) => {
        const has = isLinked(userMiles, card);
        const isRakuten = card === 'rakuten';
        // A special value in RakutenId marks a link that is still under way. It is asked about
        // before has, so the row reads "linking" whatever isLinked says.
        const isPending = isRakuten && userMiles.RakutenId === RAKUTEN_PENDING;
        const isComing = Boolean(isRakuten && rakutenComingSoon);
        // Turns off the link and, in the V2 look, also takes away its redirect icon.
        const disabled = isComing || (card === 'vyn' && isLocked);
        // The coming state is asked first, so a Rakuten card that is already linked still reads
        // "coming_soon" and not "viewDetails".
        const text = translate(isComing ? 'coming_soon' : has ? 'viewDetails' : 'workTogether');
        // Placed after layout.ruled in the style list so that its border settings win. Without
        // renderV2UI it is false, which React Native skips.
        const look = renderV2UI && (isRakuten ? styles.last : styles.quiet);
        return (
          <View key={card} style={[layout.row, layout.ruled, look]} testID={`linkage-${card}`}>
            <Icon source={logo} size={32} />
            <View style={styles.texts}>
              <Txt look={renderV2UI ? 'detail' : 'strong'} style={sized(14)}>
                {translate(title)}
              </Txt>
              {!renderV2UI && (
                <Txt look="small" tone="grey">
                  {translate(isPending ? 'linking' : has ? 'linked' : 'notLinked')}
                </Txt>
              )}
            </View>
            <TextLink
              text={text}
              label={`${translate(title)} ${text}`}
              icon={renderV2UI && !disabled ? Images.redirect : undefined}
              iconSize={10}
              disabled={disabled}
              onPress={() => press(card)}
              testID={`btn-linkage-${card}`}
            />
          </View>
        );
      })}
      {toUnlink && (
        <UnLinkConfirmatiomModal
          cardType={toUnlink}
          confirmationMsg={translate('linkedToCardMessage')}
          handleClose={() => setToUnlink(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  texts: { flex: 1, marginLeft: 4, paddingVertical: 10 },
  quiet: { borderColor: colors.WARM_GRAY },
  last: { borderBottomWidth: 0 },
});
