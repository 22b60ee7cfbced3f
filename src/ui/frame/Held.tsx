import { useEffect } from 'react';
import { Keyboard, StyleSheet, View, type ViewProps } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';

/**
 * What is typed or chosen here is on its way: until that has ended it takes no entry, which would be
 * lost. It looks as before. A screen's own body has `isHeld`; this is for fields in dialogs and sheets.
 */
export function Held({ isHeld, style, ...view }: ViewProps & { isHeld: boolean }) {
  // No press reaches the field in focus, but letters still would.
  useEffect(() => {
    if (isHeld) Keyboard.dismiss();
  }, [isHeld]);
  return (
    <View
      collapsable={false}
      {...browserOnly({ inert: isHeld })}
      style={[style, isHeld && styles.held]}
      {...view}
    />
  );
}

const styles = StyleSheet.create({ held: { pointerEvents: 'none' } });
