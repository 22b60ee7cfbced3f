import { NotBuiltPage } from '@/patterns/NotBuiltYet';
import { signOut } from '@/session/signOut';
import { useSessionUpkeep } from '@/session/useSessionUpkeep';

export default function KyvDrawer() {
  useSessionUpkeep();
  const bar = { personIconPress: () => signOut() };
  return <NotBuiltPage name="Client edition" leaves="none" bar={bar} />;
}
