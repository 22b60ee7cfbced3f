import { useEmptyCarts } from '@/patterns/carts';
import { useClearedUnit, useWorkingUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { signOut } from '@/session/signOut';
import { AllApplicationKyv } from '../../cards/AllApplicationKyv';
import { ClientPage } from '../ClientPage';

export function HomeMainIndex() {
  useEmptyCarts();
  useClearedUnit();
  useWorkingUnit();
  return (
    <ClientPage
      contacts={['EmployeeDirectoryNew']}
      bar={{ elevation: false, personIconPress: () => signOut() }}
    >
      <AllApplicationKyv />
    </ClientPage>
  );
}
