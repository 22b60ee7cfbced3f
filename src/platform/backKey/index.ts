import { useFocusEffect } from '@react-navigation/native';
import { BackHandler } from 'react-native';

function leaveOnBack() {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    BackHandler.exitApp();
    return true;
  });
  return () => subscription.remove();
}

/** While the screen is in front, the phone's back key closes the app. */
export function useBackLeavesApp() {
  useFocusEffect(leaveOnBack);
}
