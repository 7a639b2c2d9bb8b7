/*
 * Stacks the sections of the gallery in one column under a line that names the brand look and
 * country of the build. It holds no state and passes no props: each section brings its own sample
 * data, so sections can be moved or removed independently.
 */
import { View } from 'react-native';

import { TENANT_CODE } from '@/config/build';
import { isNewBrand } from '@/theme/fonts';

import { Txt } from '../texts/Txt';
import { Buttons } from './Buttons';
import { Choices } from './Choices';
import { Fields } from './Fields';
import { Headers } from './Headers';
import { Loading } from './Loading';
import { Messages } from './Messages';
import { Pictures } from './Pictures';
import { Prices } from './Prices';
import { Quantities } from './Quantities';
import { Sheets } from './Sheets';
import { Texts } from './Texts';

/** Every shared component in all its states, in the look of this build. */
export function ComponentGallery() {
  return (
    <View testID="gallery">
      <Txt look="small" tone="grey">
        {isNewBrand ? 'New' : 'Standard'} brand look, country “{TENANT_CODE}”
      </Txt>
      <Texts />
      <Buttons />
      <Fields />
      <Choices />
      <Quantities />
      <Pictures />
      <Headers />
      <Messages />
      <Sheets />
      <Loading />
      <Prices />
    </View>
  );
}

/**
 * Exported by name and as default, so both forms of import reach the same component.
 */
export default ComponentGallery;
