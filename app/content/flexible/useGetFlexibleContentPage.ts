import { useGetFlexibleContentPageUseCase } from '@/domain/flexibleContent/pages';

/** A page that marketing wrote, by its title; without data while there is none. */
export function useGetFlexibleContentPage(title: string) {
  const { data, isLoading } = useGetFlexibleContentPageUseCase(title);
  return { flexibleComponentData: data, isLoading };
}
