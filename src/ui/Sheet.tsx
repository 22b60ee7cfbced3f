import type { ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { browserOnly } from '@/platform/browserOnly';
import { CustomTextNew } from './CustomTextNew';
import { IconButton } from './IconButton';
import { Layer } from './layers/Layer';
import { useSheetMotion } from './layers/useSheetMotion';
import { COLORS, SIZES } from './theme';

export type SheetProps = {
  open: boolean;
  /** Run by a drag down, the cross, a press above the sheet, back, Escape, and a screen on top. */
  onClose: () => void;
  /** Its height as a share of the window's. */
  share?: number;
  fade?: number;
  /** Stands beside the cross. */
  title?: string;
  /** Its name for a screen reader, where it has no title. */
  label?: string;
  /** Replaces the white, rounded container. */
  containerStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Slides up from the bottom. Its content has 20 points at each side, and does not scroll. */
export function Sheet({
  open,
  onClose,
  share = 1 / 1.7,
  fade = 150,
  title,
  label = title,
  containerStyle = styles.container,
  children,
}: SheetProps) {
  const { drawn, presence, dragged, grip } = useSheetMotion(open, fade, onClose);
  const height = SIZES.height * share;
  const risen = presence.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  const transform = [{ translateY: risen }, { translateY: dragged }];

  return (
    <Layer
      open={drawn}
      onClose={onClose}
      label={label}
      closesOutside
      fades={false}
      toastsAbove={open ? height : 0}
      style={styles.layer}
    >
      <Animated.View style={[styles.dimmed, { opacity: presence }]} />
      <Animated.View
        aria-hidden={!open}
        style={[styles.sheet, containerStyle, { height, transform }, !open && styles.leaving]}
      >
        <View style={styles.head}>
          <View {...grip} testID="sheet-grip" style={styles.grip}>
            <View style={styles.handle} />
            <CustomTextNew text={title} role="heading" numberOfLines={3} txtStyle={styles.title} />
          </View>
          <IconButton
            name="close"
            label="Close"
            size={22}
            color={COLORS.graySubText}
            onPress={onClose}
            style={[styles.cross, Boolean(title) && styles.crossByTitle]}
          />
        </View>
        <SafeAreaView edges={['bottom']} style={styles.body}>
          {children}
        </SafeAreaView>
      </Animated.View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  layer: { justifyContent: 'flex-end', paddingTop: 40 },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: COLORS.black40, pointerEvents: 'none' },
  sheet: { width: '100%', flexShrink: 1 },
  container: { borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: COLORS.white },
  leaving: { pointerEvents: 'none' },
  head: { zIndex: 1 },
  grip: {
    minHeight: 44,
    paddingTop: 10,
    ...browserOnly({ cursor: 'grab', touchAction: 'none', userSelect: 'none' }),
  },
  handle: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    borderRadius: 2,
    backgroundColor: COLORS.offDay,
  },
  title: {
    paddingTop: 12,
    paddingLeft: 20,
    paddingRight: 56,
    marginBottom: 12, // as padding it would show the line that is cut off, in a browser
    color: COLORS.textNewBold,
    fontSize: 18,
    lineHeight: 24,
    fontWeight: '600',
  },
  cross: { position: 'absolute', top: 2, right: 8 },
  crossByTitle: { top: 16 },
  body: { flex: 1, paddingHorizontal: 20 },
});
