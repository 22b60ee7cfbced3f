import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { beingSent, holdsUnsentWork } from '@/patterns/leaving/unfinished';
import { LeaveDialog } from '@/patterns/leaving/useAsksToLeave';
import { signOut } from '@/session/signOut';
import { showOverScreens } from '@/ui/layers/overScreens';

const SENDING = 'Something is still being sent. Log out all the same?';
const UNSENT = 'What has not been sent yet will be lost. Log out all the same?';

/** "Log Out", as every shell has it: nothing of the user's is sent afterwards, so it asks where that matters. */
export function useLogOut() {
  const navigation = use(NavigationContext);
  return () => {
    const isSending = beingSent.size > 0;
    if (!isSending && !holdsUnsentWork()) return signOut();
    const text = isSending ? SENDING : UNSENT;
    showOverScreens((close) => (
      <LeaveDialog
        of={navigation}
        text={text}
        leaving="Log out"
        onLeave={() => signOut()}
        onClose={close}
      />
    ));
  };
}
