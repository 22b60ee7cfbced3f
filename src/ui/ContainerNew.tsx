import { useState, type ReactElement, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { SafeAreaView, type Edge } from 'react-native-safe-area-context';
import { useBackCloses } from '@/platform/backKey';
import { AboveKeyboard, KeyboardAwareScrollView } from '@/platform/keyboard';
import { ButtonPair, FloatingButton, reachOver } from './frame/BottomButtons';
import type { ButtonPairProps, FloatingButtonProps } from './frame/BottomButtons';
import { Held } from './frame/Held';
import { pullControl, type Pull } from './frame/pull';
import { useIsInFront } from './frame/useIsInFront';
import { useKeyboardShown } from './frame/useKeyboardShown';
import { COLORS } from './theme';
import { useToastsAbove } from './toast';

type BodyProps = ScrollViewProps &
  Pull & {
    /** The body keeps the focused field above the keyboard. It takes no `style`. */
    isKeyboardAware?: boolean;
    extraScrollHeight?: number;
    /** False for a body that scrolls by itself, as a `CustomFlatList` does. */
    isScrollView?: boolean;
    isRefresh?: boolean;
    /** With another key the scrolling body begins anew, at its top. */
    bodyKey?: string | number;
    /** For a screen that scrolls the body itself: to a field that is missing. */
    scroller?: Ref<ScrollView>;
    /** The body takes no presses: for a form that is on its way, where an entry would be lost. */
    isHeld?: boolean;
  };

/** Something in place of a screen's body: a scanner. The phone's back key closes it. */
export type Cover = { element: ReactElement; onClose: () => void };

type Props = BodyProps &
  FloatingButtonProps &
  ButtonPairProps & {
    header?: ReactNode;
    /** Stands below the body, and rises with the keyboard unless the body is keyboard-aware. */
    footer?: ReactNode;
    /** The body comes back as it was. Give `false`, not nothing, while there is no cover. */
    cover?: Cover | false;
    /** The sides to keep clear of notches and system bars. An app bar sees to the top itself. */
    edges?: readonly Edge[];
    mode?: 'padding' | 'margin';
    isFloatBottomButton?: boolean;
    isBottomDoubleButton?: boolean;
  };

const BELOW_THE_BAR: Edge[] = ['right', 'bottom', 'left'];
const ALL_SIDES: Edge[] = ['top', ...BELOW_THE_BAR];

/** The frame of a screen: app bar, body, bottom buttons, footer. It ends above the keyboard. */
export function ContainerNew(props: Props) {
  const { header, footer, cover, edges, mode, isFloatBottomButton, isBottomDoubleButton, ...rest } =
    props;
  const isTyping = useKeyboardShown();
  const body = Object.fromEntries(Object.entries(rest).filter(([input]) => !isOfAButton(input)));
  const hasHeader = Boolean(header);
  const hasFooter = Boolean(footer);
  const isInFront = useIsInFront();

  const [measured, setMeasured] = useState(0);
  const footerHeight = hasFooter ? measured : 0;
  const hasButtons = !isTyping && (isFloatBottomButton || isBottomDoubleButton);
  useToastsAbove(hasButtons ? reachOver(footerHeight) : footerHeight);
  const floating = isFloatBottomButton && !isTyping && (
    <FloatingButton {...rest} footerHeight={footerHeight} />
  );

  return (
    <SafeAreaView
      edges={edges ?? (hasHeader ? BELOW_THE_BAR : ALL_SIDES)}
      mode={mode}
      style={styles.frame}
    >
      {/* A keyboard-aware body makes its own room, which must not be made twice. */}
      <AboveKeyboard enabled={isInFront && !rest.isKeyboardAware} style={styles.body}>
        {header}
        {cover === undefined ? (
          <Body {...body} />
        ) : (
          <Coverable cover={cover} isInFront={isInFront}>
            <Body {...body} />
          </Coverable>
        )}
        {hasFooter && (
          <View onLayout={({ nativeEvent }) => setMeasured(nativeEvent.layout.height)}>
            {footer}
          </View>
        )}
        {/* Measured from where the footer ends, and not from behind the phone's own bar. */}
        {hasFooter && floating}
      </AboveKeyboard>
      {!hasFooter && floating}
      {isBottomDoubleButton && !isTyping && <ButtonPair {...rest} />}
    </SafeAreaView>
  );
}

const isOfAButton = (input: string) => /btn/i.test(input);

function Body({
  isKeyboardAware,
  extraScrollHeight = 0,
  isScrollView = true,
  isRefresh = true,
  bodyKey,
  scroller,
  isHeld,
  refreshing,
  setRefresh,
  apiCall,
  children,
  style,
  ...others
}: BodyProps) {
  if (!isKeyboardAware && !isScrollView) {
    const frame = { style: [styles.body, style], ...others };
    return isHeld === undefined ? (
      <View {...frame}>{children}</View>
    ) : (
      <Held isHeld={isHeld} {...frame}>
        {children}
      </Held>
    );
  }

  const scrolling = {
    ref: scroller as Ref<never>,
    showsVerticalScrollIndicator: false,
    showsHorizontalScrollIndicator: false,
    // Else the first press on a button would only put the keyboard away.
    keyboardShouldPersistTaps: 'handled',
    refreshControl: isRefresh ? pullControl({ refreshing, setRefresh, apiCall }) : undefined,
  } as const;
  const content = (
    <>
      {isHeld === undefined ? children : <Held isHeld={isHeld}>{children}</Held>}
      <View style={styles.roomForButtons} />
    </>
  );

  return isKeyboardAware ? (
    <KeyboardAwareScrollView
      {...scrolling}
      bottomOffset={extraScrollHeight > 0 ? extraScrollHeight : 90}
      style={styles.frame}
    >
      {content}
    </KeyboardAwareScrollView>
  ) : (
    <ScrollView key={bodyKey} {...scrolling} style={[styles.body, style]} {...others}>
      {content}
    </ScrollView>
  );
}

type Coverable = { cover: Cover | false; isInFront: boolean; children: ReactNode };

/** Without height the body keeps its content, and so the place to which it was scrolled. */
function Coverable({ cover, isInFront, children }: Coverable) {
  const isCovered = cover !== false;
  useBackCloses(isCovered && isInFront ? cover.onClose : undefined);
  return (
    <>
      {isCovered && cover.element}
      <Held isHeld={isCovered} style={isCovered ? styles.covered : styles.body}>
        {children}
      </Held>
    </>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: COLORS.white },
  body: { flex: 1 },
  covered: { height: 0, overflow: 'hidden' },
  roomForButtons: { height: 100 },
});
