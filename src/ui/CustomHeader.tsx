/*
 * Lays out the app bar from left to right: leading buttons, trophy, clock, titles, actions. The
 * full set of props is handed on to the frame, the titles and the actions, so a prop added to one
 * of their types reaches it without a change here. Whether the picker is open is state of the
 * titles alone, so opening it does not redraw the rest of the bar.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { BarActions, type BarActionProps } from './appBar/BarActions';
import { BarButton } from './appBar/BarButton';
import { BarClock } from './appBar/BarClock';
import { BarFrame, type BarLook } from './appBar/BarFrame';
import { WorkplacePicker, type PickerProps } from './appBar/WorkplacePicker';
import { Box } from './Box';
import { CustomTextNew } from './CustomTextNew';
import { cut } from './format/cut';
import { orText } from './format/fallbacks';
import { Icon } from './Icon';
import { COLORS } from './theme';

type TitleProps = PickerProps & {
  title?: string | null;
  subtitle?: string | null;
  /** A press on the titles opens the picker. */
  isSubtitleClickable?: boolean;
};

export type HeaderProps = BarLook &
  TitleProps &
  BarActionProps & {
    coreModulesIcon?: boolean;
    /**
     * Has no effect by itself: `coreModulesIcon` decides whether the button is drawn. The three
     * handlers below do bring their own buttons.
     */
    coreModulesIconPress?: () => void;
    onLeftCrossPress?: () => void;
    onLeftMenuPress?: () => void;
    onBackPress?: () => void;
    /** Shows the trophy. */
    thropy?: boolean;
    /** Shows the time and the date. */
    dateTime?: boolean;
  };

/** The app bar. Each button is there only when the screen passes the input that asks for it. */
export function CustomHeader(bar: HeaderProps) {
  const { coreModulesIcon, onLeftCrossPress, onLeftMenuPress, onBackPress } = bar;
  // Must name each condition used for a button below. One left out would hide its button whenever
  // it is the only one, since the whole group hangs on this value. It also removes the frame's
  // left padding, as the group brings 6 points of its own.
  const beginsWithButton = [coreModulesIcon, onLeftCrossPress, onLeftMenuPress, onBackPress].some(
    Boolean,
  );

  return (
    <BarFrame {...bar} style={beginsWithButton && styles.flush}>
      {beginsWithButton && (
        <View style={styles.buttons}>
          {coreModulesIcon && (
            <BarButton
              name="widgets"
              label="Modules"
              size={24}
              onPress={bar.coreModulesIconPress}
            />
          )}
          {onLeftCrossPress && <BarButton name="close" label="Close" onPress={onLeftCrossPress} />}
          {onLeftMenuPress && <BarButton name="menu" label="Menu" onPress={onLeftMenuPress} />}
          {onBackPress && (
            <BarButton name="arrow-back" label="Back" size={26} onPress={onBackPress} />
          )}
        </View>
      )}
      {bar.thropy && <Image source={IMAGES.RewardImage} aria-hidden style={styles.trophy} />}
      {bar.dateTime && <BarClock />}
      <Titles {...bar} />
      <BarActions {...bar} />
    </BarFrame>
  );
}

/**
 * Draws the title and subtitle as one pressable box, and passes the remaining props on to the
 * picker.
 */
function Titles({ isSubtitleClickable, ...bar }: TitleProps) {
  const [picking, setPicking] = useState(false);
  // Both stay uncut here and are shortened only where drawn, so the picker gets the full subtitle
  // as `current`.
  const title = orText(bar.title);
  const subtitle = orText(bar.subtitle);

  // Runs on every press, so `retry`, where the screen gives one, is called before each opening and
  // not just the first.
  function pick() {
    bar.retry?.();
    setPicking(true);
  }

  // The picker stays mounted while closed, and `open` alone shows it. Its own props stand after
  // the spread, so they win over anything of the same name in `bar`.
  return (
    <>
      <Box disabled={!isSubtitleClickable} onPress={pick} style={styles.titles}>
        <CustomTextNew
          text={cut(title, 20, 18)}
          role="heading"
          numberOfLines={1}
          txtStyle={styles.title}
        />
        {subtitle !== '' && (
          <View style={styles.subtitleLine}>
            <CustomTextNew
              text={cut(subtitle, 20, 19)}
              numberOfLines={1}
              txtStyle={styles.subtitle}
            />
            <Icon name="chevron-down" size={20} color={COLORS.white} />
          </View>
        )}
      </Box>
      {isSubtitleClickable && (
        <WorkplacePicker
          {...bar}
          open={picking}
          onClose={() => setPicking(false)}
          current={subtitle}
        />
      )}
    </>
  );
}

/**
 * `flex: 1` on `titles` takes the room the other parts leave, which pushes the actions to the far
 * end.
 */
const styles = StyleSheet.create({
  flush: { paddingLeft: 0 },
  buttons: { flexDirection: 'row', paddingHorizontal: 6 },
  trophy: { width: 30, height: 30, marginRight: 8 },
  titles: { flex: 1, justifyContent: 'center', minHeight: 48 },
  title: { color: COLORS.white, fontSize: 18, lineHeight: 26, fontWeight: '600' },
  subtitleLine: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  subtitle: { flexShrink: 1, color: COLORS.white, fontSize: 13, lineHeight: 20 },
});
