export { BaseComponent, Cta, CtaList, Headline, PageModuleType, Pictogram, Text } from './models';
export { getFlexibleContentModuleUseCase } from './moduleMappers';
export { useGetFlexibleContentPageUseCase } from './pages';
