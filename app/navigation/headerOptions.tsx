import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactElement } from 'react';

import {
  VynHeaderBackButton,
  VynHeaderBackToPLP,
  VynHeaderCloseButton,
  VynHeaderIconContainer,
  VynHeaderTitle,
} from '@/components/header';
import { HeaderSpacer } from '@/components/header/sideElements';
import { translate } from '@/utils/language/translation';

export type HeaderOptions = NativeStackNavigationOptions;
type Part = () => ReactElement;
type PropsOf<Component extends (props: never) => unknown> = Parameters<Component>[0];

interface HeaderParts {
  /** A text, or the element that shows it. */
  title?: string | Part;
  left: Part;
  right: Part;
}

/** The app draws its own back and close buttons, so the navigator's arrow is hidden. */
export function headerOptions(
  { title, left, right }: HeaderParts,
  more: HeaderOptions = {},
): HeaderOptions {
  return {
    headerBackVisible: false,
    headerTitle: typeof title === 'string' ? () => <VynHeaderTitle headerTitle={title} /> : title,
    headerLeft: left,
    headerRight: right,
    ...more,
  };
}

/** A title that is looked up when the header is drawn. */
export const titleOf = (key: string) =>
  function Title() {
    return <VynHeaderTitle headerTitle={translate(key)} />;
  };

// What stands beside a title.
export const blank: Part = () => <></>;
export const spacer: Part = () => <HeaderSpacer />;
export const toListing: Part = () => <VynHeaderBackToPLP />;
export const back = (props: PropsOf<typeof VynHeaderBackButton> = {}) =>
  function Back() {
    return <VynHeaderBackButton {...props} />;
  };
export const close = (props: PropsOf<typeof VynHeaderCloseButton> = {}) =>
  function Close() {
    return <VynHeaderCloseButton {...props} />;
  };
export const help = (props: PropsOf<typeof VynHeaderIconContainer> = {}) =>
  function Help() {
    return <VynHeaderIconContainer showAccount={false} {...props} />;
  };
