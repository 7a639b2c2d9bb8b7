/*
 * Turns the name of an update prompt into its component and renders it, loading the code on first
 * use. The dynamic import starts when the chosen lazy component is first rendered, and Suspense
 * shows the fallback until it arrives.
 */
import { lazy, Suspense, type ReactElement } from 'react';
import { Text, View } from 'react-native';

import { loadPatiently } from '../loadPatiently';
import { AppUpdateComponents } from './useAppUpdate';

/** Both prompts are rare: their code arrives when one is due. */
const ComponentImports = {
  [AppUpdateComponents.Major]: lazy(async () => ({
    default: (await loadPatiently(() => import('./MajorUpdateComponent'))).MajorUpdateComponent,
  })),
  [AppUpdateComponents.Minor]: lazy(async () => ({
    default: (await loadPatiently(() => import('./MinorUpdateComponent'))).MinorUpdateComponent,
  })),
};

interface LazyComponentProps {
  componentName: keyof typeof ComponentImports;
  loader?: ReactElement;
  nextAppVersion: string;
}

export function LazyComponent({ componentName, loader, ...props }: LazyComponentProps) {
  const Component = ComponentImports[componentName];
  // Guards against a name outside the map at run time, where the types no longer help.
  if (!Component) return null;
  // A loader handed in replaces the default text; AppUpdateComponent passes an empty view, so
  // nothing is seen meanwhile.
  return (
    <Suspense fallback={loader ?? <Loading />}>
      <Component {...props} />
    </Suspense>
  );
}

const Loading = () => (
  <View testID="default-fallback">
    <Text>Loading...</Text>
  </View>
);
