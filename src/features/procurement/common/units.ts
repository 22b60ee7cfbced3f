import { orText } from '@/ui/format/fallbacks';

/** The servers spell the unit's name in two ways. */
type Measured = { uoMname?: string; uomName?: string };

/** What a line is measured in; `alt` where its server does not say. */
export const unitOf = ({ uoMname, uomName }: Measured, alt = 'Pcs') =>
  orText(uoMname) || orText(uomName, alt);

/** What a total is measured in: kilograms and pieces together are neither. */
export function unitOfAll(lines: readonly Measured[]) {
  const [first = 'Pcs', ...others] = new Set(lines.map((line) => unitOf(line)));
  return others.length === 0 ? first : '';
}
