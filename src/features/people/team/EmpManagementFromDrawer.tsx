/*
 * Shows the contact table, asked for by the user's employee id and the search text, as a team list
 * whose members open in `AllEmployeeDetails`.
 */
import type { PageProps } from '@/patterns/Page';
import { useContactTable, type ContactTable } from '../useContactTable';
import { TeamList } from './TeamList';

const table: ContactTable = {
  asks: (user, text) => ({ EmpId: user.intEmployeeId, SearchText: text }),
  textAgainAs: 'SearchTxt',
  pagesMatches: true,
};

export function EmpManagementFromDrawer(page: PageProps) {
  const { shown } = useContactTable(table);
  return <TeamList {...page} {...shown} opens="AllEmployeeDetails" />;
}
