/*
 * Shows a sample text in the looks and tones that Txt exports, followed by text links. The
 * examples are built from the keys of looks and tones, so a new look or tone appears here without
 * a change.
 */
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';

import { TextLink } from '../texts/TextLink';
import { type Look, looks, type Tone, tones, Txt } from '../texts/Txt';
import { Example, Section } from './Section';

const doNothing = () => {};
/**
 * White text would vanish on a light page. For other tones the condition gives false, which React
 * Native ignores as a style.
 */
const INK = { white: { backgroundColor: colors.BLACK } };

export const Texts = () => (
  <Section id="texts" title="Texts">
    {(Object.keys(looks) as Look[]).map((look) => (
      <Example key={look} name={look}>
        <Txt look={look}>Two burgers and a cola, 18:30</Txt>
      </Example>
    ))}
    {(Object.keys(tones) as Tone[]).map((tone) => (
      <Example key={tone} name={`In ${tone}`} style={tone === 'white' && INK.white}>
        <Txt tone={tone}>Two burgers and a cola, 18:30</Txt>
      </Example>
    ))}
    <Example name="To be pressed">
      <TextLink text="Change the time" onPress={doNothing} />
      <TextLink text="Use my location" icon={Images.blackLocationIcon} onPress={doNothing} />
      <TextLink text="Coming soon" disabled onPress={doNothing} />
    </Example>
  </Section>
);
