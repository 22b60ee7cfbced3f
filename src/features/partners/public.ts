export { PartnerTypeSheet } from './PartnerTypeSheet';
