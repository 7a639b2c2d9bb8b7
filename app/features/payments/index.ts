export { formatTenderName, PaymentTenderType, type TenderDisplay } from './tenders/content';
export { getTendersContent } from './tenders/request';
export { useTenders } from './tenders/useTenders';
