import { DOLLAR, TAKA, type CurrencyOption } from './lookUps';
import type { SiteValues } from './siteFields';

/** Where a purchase is made. */
export type Sourcing = { isLocal: boolean; icon: string; word: string };

export const LOCAL_PROCUREMENT = { value: 11, label: 'Local Procurement' };
export const FOREIGN_PROCUREMENT = { value: 12, label: 'Foreign Procurement' };

const LOCAL: Sourcing = { isLocal: true, icon: 'local-shipping', word: 'Local' };
const FOREIGN: Sourcing = { isLocal: false, icon: 'airplanemode-on', word: 'Foreign' };
const OWN: Sourcing = { isLocal: false, icon: 'precision-manufacturing', word: 'Fabrication' };

/** By the purchase organisation's id: any but the two known ones makes the thing itself. */
export function sourcingById(id: unknown): Sourcing {
  if (id === LOCAL_PROCUREMENT.value) return LOCAL;
  return id === FOREIGN_PROCUREMENT.value ? FOREIGN : OWN;
}

/**
 * By its name, letter for letter: all that is not local is foreign. Where blanks around the name
 * do not count, pass it `trimmed`.
 */
export const sourcingByName = (name: unknown): Sourcing =>
  name === LOCAL_PROCUREMENT.label ? LOCAL : FOREIGN;

/** Letter for letter, too. But here an organisation of a third name is not foreign. */
export const isForeignName = (name: unknown) => name === FOREIGN_PROCUREMENT.label;

/** The currency that a purchase organisation begins with; only the two known ones have one. */
export function presetCurrency(organisation: unknown) {
  if (organisation === LOCAL_PROCUREMENT.value) return TAKA;
  return organisation === FOREIGN_PROCUREMENT.value ? DOLLAR : undefined;
}

type Priced = Pick<SiteValues, 'purchaseOrg'> & { currency?: CurrencyOption | null };

/** The currency in which a document goes out: the chosen one, or else that of its organisation. */
export const chosenCurrency = ({ currency, purchaseOrg }: Priced): CurrencyOption =>
  currency ?? presetCurrency(purchaseOrg?.value) ?? TAKA;
