import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { browserOnly } from '@/platform/browserOnly';
import { Box } from '../Box';
import { CustomTextNew } from '../CustomTextNew';
import { Icon } from '../Icon';
import { Layer } from '../layers/Layer';
import { COLORS, SHADOWS } from '../theme';

type Entry = { text: string; icon?: string; isChosen?: boolean; onPress: () => void };

type Props = {
  open: boolean;
  onClose: () => void;
  /** Its name for a screen reader. */
  label: string;
  entries: readonly Entry[];
  /** For a filter's button in a strip under the bar: the menu drops at the left, this much lower. */
  underStrip?: number;
};

const UNDER_THE_BAR = 58;

/** Drops from the app bar's right end. A press beside it closes it; one on an entry does not. */
export function BarMenu({ entries, underStrip, ...layer }: Props) {
  const top = useSafeAreaInsets().top + UNDER_THE_BAR + (underStrip ?? 0);
  const own = underStrip === undefined ? underBar : underFilter;
  return (
    <Layer {...layer} closesOutside>
      <View style={[styles.menu, own.side, { top }]}>
        {entries.map(({ text, icon, isChosen, onPress }, at) => (
          <Box
            key={at}
            aria-selected={isChosen}
            {...browserOnly({ 'aria-current': isChosen })}
            // It can still be pressed while it fades.
            onPress={() => layer.open && onPress()}
            style={[styles.entry, isChosen && styles.chosen]}
          >
            {icon ? <Icon name={icon} size={20} color={COLORS.graySubText} /> : null}
            <CustomTextNew text={text} txtStyle={[styles.text, isChosen && own.chosen]} />
          </Box>
        ))}
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  // No padding: a press beside an entry is a press outside, and closes the menu.
  menu: {
    position: 'absolute',
    minWidth: 180,
    maxWidth: '80%',
    borderRadius: 12,
    overflow: 'hidden',
    backgroundColor: COLORS.white,
    ...SHADOWS.floating,
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 48,
    paddingHorizontal: 16,
    outlineOffset: -2,
  },
  chosen: { backgroundColor: COLORS.lightPrimary2 },
  text: { flexShrink: 1, fontSize: 15 },
});

const underBar = StyleSheet.create({ side: { right: 12 }, chosen: { fontWeight: '600' } });
const underFilter = StyleSheet.create({ side: { left: 16 }, chosen: { fontWeight: '500' } });
