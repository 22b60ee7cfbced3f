/*
 * Holds the options that an applicant can pick from, each list numbered from its own starting
 * point, and gives every bank the same four branch names.
 */
import { numbered } from '../organisation';

/**
 * The starting numbers lie ten apart, so ids stay distinct across lists while none grows beyond
 * ten entries.
 */
export const CHOICES = {
  customerTypes: numbered(801, 'Government', 'Corporate', 'Dealer', 'Retailer'),
  businessTypes: numbered(
    811,
    'Single Proprietorship',
    'Partnership',
    'Private Limited',
    'Public Limited',
  ),
  ownershipTypes: numbered(821, 'Proprietors', 'Partners', 'Directors'),
  supplierNatures: numbered(831, 'Manufacturer', 'Importer', 'Trader', 'Service Provider'),
  customerNatures: numbered(841, 'Distributor', 'Retailer', 'Construction'),
};

export const BANKS = numbered(
  851,
  'Harbourlight Bank',
  'Meghdoot Trade & Savings Bank',
  'Northfen Cooperative Agricultural Development Bank',
  'Tidewell Bank',
);

/**
 * Multiplying by ten leaves each bank its own range of branch ids. A branch with id 8510 gets the
 * code 085102710.
 */
export const BRANCHES = BANKS.flatMap(({ id: bank }) =>
  numbered(bank * 10, 'Agrabad', 'Gulshan', 'Motijheel', 'Narayanganj').map((branch) => ({
    ...branch,
    bank,
    code: `0${branch.id}2710`,
  })),
);
