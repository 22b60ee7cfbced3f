import { DOLLAR } from '../common/lookUps';
import { FOREIGN_PROCUREMENT, LOCAL_PROCUREMENT } from '../common/sourcing';

export const RFQ_TYPES = [
  { value: 1, label: 'Standard RFQ' },
  { value: 2, label: 'Service RFQ' },
  { value: 3, label: 'Asset RFQ' },
];

export const INCLUDED = { value: 1, label: 'Included' };
export const EXCLUDED = { value: 0, label: 'Excluded' };

export const inclusionOf = (flag: unknown) => (flag === true ? INCLUDED : EXCLUDED);

export const COMPANY = { value: 1, label: 'Company' };
export const PROVIDERS = [COMPANY, { value: 0, label: 'Supplier' }];

export const TAKA = { value: 141, label: 'Taka', code: 'BDT' };

/** The currency that a purchase organisation begins with; only the two known ones have one. */
export function presetCurrency(organisation: unknown) {
  if (organisation === LOCAL_PROCUREMENT.value) return TAKA;
  return organisation === FOREIGN_PROCUREMENT.value ? DOLLAR : undefined;
}
