import { NavigationContext, useFocusEffect } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Whoever asked last gets the key. Who answers false leaves it to the others. */
function takeBackKey(act: () => unknown) {
  const subscription = BackHandler.addEventListener('hardwareBackPress', () => act() !== false);
  return () => subscription.remove();
}

const leaveOnBack = () => takeBackKey(() => BackHandler.exitApp());

/** While the screen is in front, the phone's back key closes the app. */
export function useBackLeavesApp() {
  useFocusEffect(leaveOnBack);
}

/**
 * While there is something to close, the phone's back key closes that, and not the screen. It keeps its
 * usual effect where `close` answers false, and while another screen is in front.
 */
export function useBackCloses(close: (() => unknown) | undefined) {
  const navigation = use(NavigationContext);
  const closeNow = useEffectEvent(() => (navigation?.isFocused() ?? true) && close?.());
  const isOpen = close !== undefined;
  useEffect(() => (isOpen ? takeBackKey(() => closeNow()) : undefined), [isOpen]);
}
