import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, TextInput, Vibration, View } from 'react-native';
import type { StyleProp, ViewStyle } from 'react-native';
import { browserOnly } from '@/platform/browserOnly';
import { clock } from '@/platform/clock';
import { CodeCamera, takesTypedCodes } from '@/platform/scanner';
import { CustomTextNew } from './CustomTextNew';
import { useIsInFront } from './frame/useIsInFront';
import { Icon } from './Icon';
import { IconButton } from './IconButton';
import { raiseShields } from './layers/PressShield';
import { COLORS } from './theme';
import { useToastsAbove } from './toast';

type Props = {
  /** Hears a code's text as it is, untrimmed. Anybody can print a code: do not trust it. */
  onRead: (text: string) => void;
  /**
   * `once`: one read each time the pane is shown, or its screen comes back. `on`: it goes on until it is
   * closed. What came of a code has failed if that is still before the camera a moment later, so it is
   * read again: `onRead` has to stand that while it is at work.
   */
  reads?: 'once' | 'on';
  vibrates?: boolean;
  /** It fills its parent. Inside a scrolling page, give it a height. */
  style?: StyleProp<ViewStyle>;
  /** Stand at its foot: a button that closes it. */
  children?: ReactNode;
};

/** Between two reads of the same code. A toast can be read meanwhile. */
const BEFORE_AGAIN = 3000;

/** Reads QR codes. It asks for the camera itself, and lets go of it while its screen is covered. */
export function ScanPane({ style, ...props }: Props) {
  const isInFront = useIsInFront();
  return <View style={[styles.pane, style]}>{isInFront && <Scanning {...props} />}</View>;
}

function Scanning({ onRead, reads = 'once', vibrates, children }: Props) {
  const [isBlind, setBlind] = useState(false);
  const last = useRef<{ text: string; at: number }>(undefined);
  const [footHeight, setFootHeight] = useState(0);
  useToastsAbove(footHeight);

  function take(text: string, isTyped = false) {
    if (text === '') return;
    const before = last.current;
    const at = clock.moment().getTime();
    const isTooSoon = !isTyped && before?.text === text && at - before.at < BEFORE_AGAIN;
    if (before && (reads === 'once' || isTooSoon)) return;
    last.current = { text, at };
    if (vibrates) Vibration.vibrate();
    onRead(text);
  }

  function takeTyped(text: string) {
    raiseShields(); // a second press would ask again, or land on what the code opens
    take(text, true);
  }

  return (
    <>
      {!isBlind && <CodeCamera onCode={take} onUnavailable={() => setBlind(true)} />}
      <View style={styles.middle}>{isBlind ? <NoCamera /> : <View style={styles.marker} />}</View>
      <View
        onLayout={({ nativeEvent }) => setFootHeight(nativeEvent.layout.height)}
        style={styles.foot}
      >
        {takesTypedCodes && <TypedCode onDone={takeTyped} />}
        {children}
      </View>
    </>
  );
}

const NoCamera = () => (
  <>
    <Icon name="no-photography" size={48} color={COLORS.lightGray} />
    <CustomTextNew
      text="The camera is not available. Allow it in the settings to scan a code."
      txtColor={COLORS.white}
      txtAlign="center"
      lineHight={20}
    />
  </>
);

function TypedCode({ onDone }: { onDone: (text: string) => void }) {
  const [text, setText] = useState('');
  return (
    <View style={styles.typed}>
      <TextInput
        aria-label="Code"
        placeholder="Or type the code"
        placeholderTextColor={COLORS.graySubText}
        autoCapitalize="none"
        autoCorrect={false}
        value={text}
        onChangeText={setText}
        onSubmitEditing={() => onDone(text)}
        style={styles.input}
      />
      <IconButton
        name="check"
        label="Use code"
        color={COLORS.primary}
        onPress={() => onDone(text)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pane: { flexGrow: 1, overflow: 'hidden', backgroundColor: COLORS.black },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, padding: 32 },
  marker: {
    width: 240,
    height: 240,
    borderWidth: 3,
    borderRadius: 20,
    borderColor: COLORS.white,
    // Dims all around it: white alone would not show on a sheet of paper.
    boxShadow: `0 0 0 1000px ${COLORS.black40}`,
  },
  foot: { gap: 12, paddingHorizontal: 24, paddingBottom: 24 },
  typed: { flexDirection: 'row', borderRadius: 22, backgroundColor: COLORS.white },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 18,
    color: COLORS.textNewBold,
    fontSize: 15,
    ...browserOnly({ outlineStyle: 'none' }),
  },
});
