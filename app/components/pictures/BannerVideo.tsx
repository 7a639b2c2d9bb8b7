import { type ComponentProps, lazy, Suspense } from 'react';
import { View } from 'react-native';

import type { VideoPlayerComponent } from './VideoPlayerComponent';

/** If the player cannot be loaded, only its place stays empty. */
const Player = lazy(() =>
  import('./VideoPlayerComponent').then(
    ({ VideoPlayerComponent: Loaded }) => ({ default: Loaded }),
    () => ({ default: () => <View /> }),
  ),
);

/** A banner's video. The player is fetched with the first one. */
export const BannerVideo = (props: ComponentProps<typeof VideoPlayerComponent>) => (
  <Suspense>
    <Player {...props} />
  </Suspense>
);
