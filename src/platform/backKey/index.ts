import { useFocusEffect } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Whoever asked last gets the key. */
function takeBackKey(act: () => void) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
    act();
    return true;
  });
  return () => subscription.remove();
}

const leaveOnBack = () => takeBackKey(() => BackHandler.exitApp());

/** While the screen is in front, the phone's back key closes the app. */
export function useBackLeavesApp() {
  useFocusEffect(leaveOnBack);
}

/** While there is something to close, the phone's back key closes that, and not the screen. */
export function useBackCloses(close: (() => void) | undefined) {
  const closeNow = useEffectEvent(() => close?.());
  const isOpen = close !== undefined;
  useEffect(() => (isOpen ? takeBackKey(() => closeNow()) : undefined), [isOpen]);
}
