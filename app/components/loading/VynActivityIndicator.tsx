import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { useIsRequestInFlight } from '@/api/requestTracker';
import environment from '@/config/environment';
import { API_REQUEST_TIMEOUT_DEFAULT_SEC } from '@/config/timings';
import { selectMarket } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { type ImageName, Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

import { VynImage } from '../pictures/VynImage';
import { selectIsContentLoading } from '../selectors';

/** Whether the app was loading when an indicator was last drawn; outlives the indicators. */
export const loader = {
  loaderVal: false,
  get getLoader() {
    return this.loaderVal;
  },
  set loader(isLoading: boolean) {
    this.loaderVal = isLoading;
  },
};

function useIsLoading(): boolean {
  const isRequestInFlight = useIsRequestInFlight();
  const isContentLoading = useSelector(selectIsContentLoading);
  return isRequestInFlight || isContentLoading;
}

/** A dark layer over its parent while the app loads, for as long as a request may take at most. */
export function VynActivityIndicator({ showWhiteLoadingIndicator = false }) {
  const isLoading = useIsLoading();
  useEffect(() => {
    loader.loader = isLoading;
  });
  return isLoading ? <Layer isWhite={showWhiteLoadingIndicator} /> : null;
}

/** One period of loading. The next period gets a new layer with a new timer. */
function Layer({ isWhite }: { isWhite: boolean }) {
  const [isShown, setShown] = useState(true);
  useEffect(() => {
    const timeout =
      environment.envVars.requestTimeoutSecs ?? API_REQUEST_TIMEOUT_DEFAULT_SEC * 1000;
    const timer = setTimeout(() => setShown(false), timeout);
    return () => clearTimeout(timer);
  }, []);

  const { loaderImage, whiteLoadingImage } = useSelector(selectMarket);
  const url = (isWhite ? whiteLoadingImage : loaderImage)?.fields?.file?.url;
  const ownLoader = useTenantValue('componentOptions.app.global.defaultLoaderImage', '');

  if (!isShown) return null;
  return (
    <View style={styles.layer}>
      <VynImage
        // The market's picture may arrive while its own configuration is being loaded.
        key={url}
        source={{ uri: cmsPictureUri(url) }}
        altImageSource={Images[ownLoader as ImageName]}
        accessibilityLabel={translate('loading')}
        style={styles.picture}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    left: 0,
    zIndex: 100,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.BLACK,
  },
  picture: { width: scaledWidth(40), height: scaledHeight(40) },
});
