import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { beingSent, holdsUnsentWork } from '@/patterns/leaving/unfinished';
import { QUESTION, WHILE_SENT } from '@/patterns/leaving/useAsksToLeave';
import { signOut } from '@/session/signOut';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { showOverScreens } from '@/ui/layers/overScreens';

/** "Log Out", as every shell has it: nothing of the user's is sent afterwards, so it asks where that matters. */
export function useLogOut() {
  const navigation = use(NavigationContext);
  return () => {
    const isSending = beingSent.size > 0;
    if (!isSending && !holdsUnsentWork()) return signOut();
    showOverScreens((close) => (
      // So that it does not lie over a screen that a notification opens.
      <NavigationContext value={navigation}>
        <CustomModalNew
          isModalShow
          setIsModalShow={close}
          modalText={isSending ? WHILE_SENT : QUESTION}
          deleteText="Leave"
          onPressCallApi={() => signOut()}
        />
      </NavigationContext>
    ));
  };
}
