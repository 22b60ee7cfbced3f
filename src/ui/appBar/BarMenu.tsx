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
};

const UNDER_THE_BAR = 58;

/** Drops from the app bar's right end. A press beside it closes it; one on an entry does not. */
export function BarMenu({ entries, ...layer }: Props) {
  const { top } = useSafeAreaInsets();
  return (
    <Layer {...layer} closesOutside>
      <View style={[styles.menu, { top: top + UNDER_THE_BAR }]}>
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
            <CustomTextNew text={text} txtStyle={[styles.text, isChosen && styles.bold]} />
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
    right: 12,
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
  bold: { fontWeight: '600' },
});
