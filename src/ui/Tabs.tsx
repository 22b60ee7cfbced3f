import { useCallback, useEffect, useRef } from 'react';
import { Pressable, ScrollView, StyleSheet, Text } from 'react-native';
import type { LayoutRectangle } from 'react-native';
import { Icon } from './Icon';
import { COLORS, fitted, SIZES } from './theme';

export type Tab<Value> = { label: string; value: Value; icon?: string };

/** A bare word is both the label and the value. */
type TabOrWord<Value> = Tab<Value> | (Value & string);

const asTab = <Value,>(tab: TabOrWord<Value>): Tab<Value> =>
  typeof tab === 'string' ? { label: tab, value: tab } : tab;

type Props<Value> = {
  of: readonly TabOrWord<Value>[];
  /** The screen holds the choice, for as long as it is to last. There may be none. */
  value: Value | undefined;
  onChange: (value: Value) => void;
  /** A press on the chosen tab, which does nothing without it. */
  onAgain?: (value: Value) => void;
  /**
   * `line`, `band` and `large` continue the app bar; `pill`, `chip` and `filled` stand on the page;
   * the others are white strips.
   */
  look: keyof typeof looks;
  /** A few tabs share the width equally, whatever their labels. */
  isEven?: boolean;
  /** The choice stands: the others fade, and none takes a press. */
  isLocked?: boolean;
  /** The chosen tab is scrolled to the strip's middle, not to its left. */
  isCentred?: boolean;
};

/** How much of the tab before the chosen one stays in view, as a hint that there is more. */
const PEEK = 72;

/** In a browser, all that lies on a covered screen measures nothing. */
const isDrawn = ({ width }: LayoutRectangle) => width !== 0;

/** One of several, inside a screen. The strip scrolls sideways, and keeps its choice in view. */
export function Tabs<Value>(props: Props<Value>) {
  const { of, value, onChange, onAgain, look, isEven, isLocked, isCentred } = props;
  const own = looks[look];
  const chosenAt = of.findIndex((tab) => asTab(tab).value === value);
  const strip = useRef<ScrollView>(null);
  const boxes = useRef<LayoutRectangle[]>([]);
  const room = useRef(SIZES.width);

  const showChosen = useCallback(
    (how?: { animated: false }) => {
      const box = boxes.current[chosenAt];
      if (!box) return;
      const before = isCentred ? (room.current - box.width) / 2 : PEEK;
      strip.current?.scrollTo({ x: Math.max(box.x - before, 0), ...how });
    },
    [chosenAt, isCentred],
  );
  useEffect(() => showChosen(), [showChosen]);

  function place(at: number, box: LayoutRectangle) {
    if (!isDrawn(box)) return;
    const isFirstSight = !boxes.current[at];
    boxes.current[at] = box;
    // A tab that grows when it is chosen must not cut the strip's glide short.
    if (at === chosenAt) showChosen(isFirstSight ? { animated: false } : undefined);
  }

  function pressAgain(again: Value) {
    showChosen();
    onAgain?.(again);
  }

  return (
    <ScrollView
      ref={strip}
      onLayout={({ nativeEvent: { layout } }) => isDrawn(layout) && (room.current = layout.width)}
      role="tablist"
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={[styles.strip, own.strip]}
      contentContainerStyle={[own.row, isEven && styles.evenRow]}
    >
      {of.map(asTab).map((tab, at) => {
        const isChosen = at === chosenAt;
        return (
          <Pressable
            key={at}
            role="tab"
            aria-selected={isChosen}
            disabled={isLocked}
            hitSlop={{ top: 6, bottom: 6 }}
            onPress={() => (isChosen ? pressAgain : onChange)(tab.value)}
            onLayout={({ nativeEvent }) => place(at, nativeEvent.layout)}
            style={({ pressed }) => [
              styles.tab,
              own.tab,
              isEven && styles.even,
              isChosen && own.chosen,
              isLocked && !isChosen && styles.faded,
              pressed && styles.pressed,
            ]}
          >
            {tab.icon ? (
              <Icon
                name={tab.icon}
                size={22}
                color={(isChosen ? own.chosenText : own.text).color}
              />
            ) : null}
            <Text style={[styles.text, own.text, isChosen && own.chosenText]}>{tab.label}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, flexShrink: 0 },
  tab: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 16 },
  even: { flexBasis: 0, paddingHorizontal: 0 }, // the room is for the longest word
  evenRow: { width: '100%' }, // a phone shares only a width that it knows
  text: { textAlign: 'center' },
  faded: { opacity: 0.4 },
  pressed: { opacity: 0.7 },
});

const underlined = {
  flexGrow: 1,
  minHeight: 46,
  borderBottomWidth: 3,
  borderBottomColor: COLORS.transparent,
  outlineOffset: -2,
};

const onWhite = {
  strip: { borderBottomWidth: 1, borderBottomColor: COLORS.iconGrayBackground },
  row: { flexGrow: 1 },
  chosen: { borderBottomColor: COLORS.primary },
};

const pill = {
  strip: {},
  row: { gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  tab: {
    minHeight: 36,
    borderWidth: 1,
    borderRadius: 100,
    borderColor: COLORS.textNewColor,
    backgroundColor: COLORS.white,
  },
  chosen: { borderColor: COLORS.primary, backgroundColor: COLORS.lightPrimary2 },
  text: { color: COLORS.textNewColor, fontSize: 14, fontWeight: '500' },
  chosenText: { color: COLORS.textNewColor },
} as const;

const line = {
  strip: { backgroundColor: COLORS.primary },
  // The green rim sets the white underline off from a white page.
  row: { flexGrow: 1, paddingBottom: 2 },
  tab: underlined,
  chosen: { borderBottomColor: COLORS.white },
  text: { color: '#BFE7CA', fontSize: 14, fontWeight: '600' },
  chosenText: { color: COLORS.white },
} as const;

const band = {
  ...line,
  tab: { ...underlined, paddingHorizontal: 12, borderBottomWidth: 4 },
  text: { ...line.text, color: COLORS.lightGray },
  chosenText: { ...line.chosenText, fontWeight: '700' },
} as const;

const looks = {
  line: StyleSheet.create(line),
  band: StyleSheet.create(band),
  large: StyleSheet.create({ ...band, chosenText: { ...line.chosenText, fontSize: 15 } }),
  plain: StyleSheet.create({
    ...onWhite,
    tab: underlined,
    text: { color: COLORS.graySubText, fontSize: 14, fontWeight: '600' },
    chosenText: { color: COLORS.primary },
  }),
  light: StyleSheet.create({
    ...onWhite,
    tab: { ...underlined, borderBottomWidth: 2 },
    chosen: { borderBottomColor: COLORS.activeText },
    text: { color: COLORS.graySubText, fontSize: 14 },
    chosenText: { color: COLORS.activeText, fontWeight: '700' },
  }),
  icon: StyleSheet.create({
    ...onWhite,
    tab: { ...underlined, gap: 2, minHeight: 60, paddingHorizontal: 0 },
    text: { color: COLORS.graySubText, fontSize: fitted(12), lineHeight: 16 },
    chosenText: { color: COLORS.primary, fontWeight: '700' },
  }),
  pill: StyleSheet.create(pill),
  filled: StyleSheet.create({
    ...pill,
    tab: { ...pill.tab, borderColor: COLORS.offDay },
    chosen: { borderColor: COLORS.primary, backgroundColor: COLORS.primary },
    chosenText: { color: COLORS.white },
  }),
  chip: StyleSheet.create({
    ...pill,
    row: { ...pill.row, gap: 6 },
    tab: {
      ...pill.tab,
      flexDirection: 'row',
      gap: 4,
      paddingHorizontal: 9,
      borderColor: COLORS.offDay,
    },
    text: { ...pill.text, fontSize: 13 },
    chosenText: { color: COLORS.statusBar, fontWeight: '700' },
  }),
};
