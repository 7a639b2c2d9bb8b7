import { isPromotionListModule } from '@/content/flexible/isPromotionListModule';
import { useGetFlexibleContentPageUseCase } from '@/domain/flexibleContent';
import type { FlexibleToutModule } from '@/domain/flexibleContent/models';

/** The touts of a page of the CMS; the information pages show no lists of deals. */
export function useTouts(source: string) {
  const { data, isFetching, refetch } = useGetFlexibleContentPageUseCase(source);
  return {
    touts: (data?.modules ?? []).filter(
      (module): module is FlexibleToutModule => !isPromotionListModule(module),
    ),
    isLoading: !data && isFetching,
    hasFailed: !data && !isFetching,
    retry: () => void refetch(),
  };
}
