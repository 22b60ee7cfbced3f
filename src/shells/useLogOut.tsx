import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { beingSent, holdsUnsentWork } from '@/patterns/leaving/unfinished';
import { LeaveDialog, QUESTION, WHILE_SENT } from '@/patterns/leaving/useAsksToLeave';
import { signOut } from '@/session/signOut';
import { showOverScreens } from '@/ui/layers/overScreens';

/** "Log Out", as every shell has it: nothing of the user's is sent afterwards, so it asks where that matters. */
export function useLogOut() {
  const navigation = use(NavigationContext);
  return () => {
    const isSending = beingSent.size > 0;
    if (!isSending && !holdsUnsentWork()) return signOut();
    const text = isSending ? WHILE_SENT : QUESTION;
    showOverScreens((close) => (
      <LeaveDialog of={navigation} text={text} onLeave={() => signOut()} onClose={close} />
    ));
  };
}
