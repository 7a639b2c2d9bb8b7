export { useGetFeatureFlagValueUseCase } from './tenantFields';
