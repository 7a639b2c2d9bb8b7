import { NavigationContext } from '@react-navigation/native';
import { type ComponentProps, useContext, useEffect, useState } from 'react';
import { Text } from 'react-native';

import { REGION_MILLIS } from '@/platform/announcements/index.web';

import { wordsIn } from '../accessibility';
import { Txt } from '../texts/Txt';
import { useAnnouncement } from './useAnnouncement';

type Props = ComponentProps<typeof Txt>;

/** A message that comes up by itself: screen readers say it as soon as they have finished. */
export const LiveText = (props: Props) => (wordsIn(props.children) ? <Region {...props} /> : null);

/**
 * The text comes to the readers once they know its region: what comes together with one is not read. On
 * a covered page it comes at once, for it is announced on the return.
 */
function Region({ children, ...props }: Props) {
  useAnnouncement(wordsIn(children), { isRegion: true });
  const page = useContext(NavigationContext);
  const [isKnown, setKnown] = useState(() => page?.isFocused() === false);
  useEffect(() => {
    const timer = setTimeout(() => setKnown(true), REGION_MILLIS);
    return () => clearTimeout(timer);
  }, []);
  const { look, role = props.accessibilityRole as Props['role'] } = props;
  const isHeading = look === 'title' || look === 'heading';
  return (
    <Txt aria-live="polite" {...props} {...(!isHeading && { role: role ?? 'status' })}>
      <Text key={String(isKnown)} aria-hidden={!isKnown}>
        {children}
      </Text>
    </Txt>
  );
}
