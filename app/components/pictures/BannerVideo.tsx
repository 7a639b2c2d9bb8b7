import { type ComponentProps, lazy, Suspense } from 'react';
import { View } from 'react-native';

import type { VideoPlayerComponent } from './VideoPlayerComponent';

/** A player that cannot be fetched leaves its place empty, and the page standing. */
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
