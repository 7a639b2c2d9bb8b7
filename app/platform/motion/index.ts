import { AccessibilityInfo } from 'react-native';

let isUnwanted = false;
const note = (isReduced: boolean) => {
  isUnwanted = isReduced;
};
AccessibilityInfo.isReduceMotionEnabled().then(note, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', note);

/** Whether the phone's owner has asked it to reduce motion. */
export const wantsNoMotion = (): boolean => isUnwanted;
