import { NavigationContext } from '@react-navigation/native';
import { use } from 'react';
import { holdsUnsentWork, underWay } from '@/patterns/screens';
import { signOut } from '@/session/signOut';
import { CustomModalNew } from '@/ui/CustomModalNew';
import { showOverScreens } from '@/ui/layers/overScreens';

const SENDING = 'Something is still being sent. Log out all the same?';
const UNSENT = 'What has not been sent yet will be lost. Log out all the same?';

/** "Log Out", as every shell has it: nothing of the user's is sent afterwards, so it asks where that matters. */
export function useLogOut() {
  const navigation = use(NavigationContext);
  return () => {
    const isSending = underWay.size > 0;
    if (!isSending && !holdsUnsentWork()) return signOut();
    showOverScreens((close) => (
      // So that it does not lie over a screen that a notification opens.
      <NavigationContext value={navigation}>
        <CustomModalNew
          isModalShow
          setIsModalShow={close}
          modalText={isSending ? SENDING : UNSENT}
          deleteText="Log out"
          onPressCallApi={() => signOut()}
        />
      </NavigationContext>
    ));
  };
}
