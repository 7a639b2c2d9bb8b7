import { getFlexibleContentModuleUseCase } from '@/domain/flexibleContent/moduleMappers';
import type { CmsEntry } from '@/records/cms';

import { FlexibleSingleComponent } from './FlexibleSingleComponent';
import type { FlexibleToutProps } from './tout/FlexibleToutComponent';

interface Props extends Pick<
  FlexibleToutProps,
  'isFromBraze' | 'openURLInWebView' | 'location' | 'isFirstClick'
> {
  /** An entry as the CMS gives it, or as a content card becomes one. */
  response?: CmsEntry;
}

/** One entry of the CMS as a module; nothing when it cannot be drawn. */
export function RawContentModule({ response, ...rest }: Props) {
  const module = getFlexibleContentModuleUseCase(response);
  return module ? <FlexibleSingleComponent module={module} {...rest} /> : null;
}
