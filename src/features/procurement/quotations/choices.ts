/**
 * Fixed choices of the RFQ form, whose values and labels are both used in the body.
 */
export const RFQ_TYPES = [
  { value: 1, label: 'Standard RFQ' },
  { value: 2, label: 'Service RFQ' },
  { value: 3, label: 'Asset RFQ' },
];

export const INCLUDED = { value: 1, label: 'Included' };
export const EXCLUDED = { value: 0, label: 'Excluded' };

/**
 * Anything but a strict true, a missing flag included, gives `EXCLUDED`.
 */
export const inclusionOf = (flag: unknown) => (flag === true ? INCLUDED : EXCLUDED);

export const COMPANY = { value: 1, label: 'Company' };
export const PROVIDERS = [COMPANY, { value: 0, label: 'Supplier' }];
