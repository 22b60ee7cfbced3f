import { NavigationContext, useFocusEffect } from '@react-navigation/native';
import { use, useEffect, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { clock } from '../clock';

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

/**
 * Answers whether a layer is so new that the key is only the second half of a double press, whose first half
 * has opened it.
 */
export function useSecondPress(isOpen: boolean, within: number) {
  const isNew = useRef(false);
  useLayoutEffect(() => {
    isNew.current = isOpen;
    return isOpen ? clock.later(within, () => (isNew.current = false)) : undefined;
  }, [isOpen, within]);
  return () => isNew.current;
}
