/*
 * Draws one colleague of a directory as a ruled row. The name it shows is built by `nameAndCode`,
 * which the own-unit directory also uses as the text to narrow on, so a change of its format
 * changes what a search finds.
 */
import { memo } from 'react';
import { trimmed } from '@/network/answers';
import { Colleague, ColleagueRow, phoneOf } from '@/patterns/colleagues/ColleagueRow';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { orText } from '@/ui/format/fallbacks';
import { Ruled } from './ColleagueList';

/** "Nadia Karim (DG-0002)" */
export function nameAndCode({ EmployeeName, EmployeeCode }: EmployeeContactRow) {
  // Without a code the name stands alone, not followed by empty brackets.
  const code = orText(EmployeeCode).trim();
  return code ? `${trimmed(EmployeeName)} (${code})` : trimmed(EmployeeName);
}

type Props = { person: EmployeeContactRow; showsUnit: boolean; inert?: boolean };

/**
 * Thanks to `memo` a row is drawn again only when a prop changes, so `person` must not be mutated
 * in place.
 */
export const ContactRow = memo(function ContactRow({ person, showsUnit, inert }: Props) {
  const unit = showsUnit ? trimmed(person.strBusinessUnit) : '';
  return (
    <Ruled>
      <ColleagueRow person={person} inert={inert}>
        <Colleague
          person={person}
          name={nameAndCode(person)}
          lines={[trimmed(person.DesignationName), unit, phoneOf(person)]}
        />
      </ColleagueRow>
    </Ruled>
  );
});
