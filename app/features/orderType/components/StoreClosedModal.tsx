/*
 * Explains why a table's code gives no order and offers one button to go on. dispositionData turns
 * the problem into texts, and the modal around them is the same for all kinds. What the button
 * does is up to the parent, whose onSolve must fit the text chosen here.
 */
import { StyleSheet, View } from 'react-native';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { Txt } from '@/components/texts/Txt';
import { translate } from '@/utils/language/translation';

import type { TableProblem } from '../rules/table';
import { looks } from './looks';

/**
 * Only a closed store has a subText; for the other problems it is undefined and its line is left
 * out.
 */
function dispositionData(problem: TableProblem) {
  if (problem.kind === 'invalidQRCode') {
    return { message: translate('invalidQRCode'), buttonText: translate('takeMeHome') };
  }
  if (problem.kind === 'invalidStore') {
    return {
      message: `${translate('sorry')} ${problem.storeName} ${translate('storeClosedTitle')}`,
      subText: translate('closeStoreModelSubTitle'),
      buttonText: translate('findOpenVyn'),
    };
  }
  // Any kind other than the two above ends here. A pickup order is offered dine-in; every other
  // order type gets the dine-in message and is offered takeaway.
  return problem.orderType === 'pickup'
    ? { message: translate('takeawayNotAvailable'), buttonText: translate('switchToDineIn') }
    : { message: translate('dineInNotAvailable'), buttonText: translate('switchToTakeaway') };
}

interface Props {
  problem?: TableProblem;
  onSolve: () => void;
  /** Without it the sheet has only its one button. */
  onDismiss?: () => void;
}

/** Why a table's code leads to no order, and the one thing to do about it. */
export function StoreClosedModal({ problem, onSolve, onDismiss }: Props) {
  // The parent opens and closes the sheet by setting or clearing problem; there is no separate
  // visibility flag.
  if (!problem) return null;
  const { message, subText, buttonText } = dispositionData(problem);
  return (
    <ModalViewComponent
      isVisibleModal
      showCancelButton={false}
      submitText={buttonText}
      submitConfirmation={onSolve}
      shouldCloseModal
      closeModal={onDismiss}
      closeImageStyle={!onDismiss && styles.hidden}
      descriptionView={
        <View style={[looks.sheet, !onDismiss && styles.first]}>
          <Txt look="heading" isCentred aria-level={1}>
            {message}
          </Txt>
          {!!subText && <Txt isCentred>{subText}</Txt>}
        </View>
      }
    />
  );
}

/**
 * Both apply when onDismiss is missing: the close image is hidden, and the text gets a top margin
 * of 32.
 */
const styles = StyleSheet.create({ hidden: { display: 'none' }, first: { marginTop: 32 } });
