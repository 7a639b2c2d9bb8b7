export { useGetFlexibleContentPageUseCase } from './pages';
