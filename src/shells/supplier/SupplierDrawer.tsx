import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { signOut } from '@/session/signOut';
import { useSessionUpkeep } from '@/session/useSessionUpkeep';

export default function SupplierDrawer() {
  useSessionUpkeep();
  const bar = { personIconPress: () => signOut() };
  return <NotBuiltPage name="Supplier portal" leaves="none" bar={bar} />;
}
