import { ScrollView } from 'react-native';

import { MilesBlock } from '../components/MilesBlock';
import { layout } from '../components/parts';
import { openCardPage } from '../steps/pages';

/** The member's page by itself, outside the More tab. */
export const MileageScreen = () => (
  <ScrollView style={layout.page} contentContainerStyle={layout.inset}>
    <MilesBlock updateSelectedCard={openCardPage} />
  </ScrollView>
);
