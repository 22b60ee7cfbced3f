import type { ComponentProps } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BarButton } from '@/ui/appBar/BarButton';
import { Box } from '@/ui/Box';
import { ButtonBar } from '@/ui/ButtonBar';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';

// What a list with a filter of its own shows of it.

type ButtonProps = { isFiltered: boolean; onPress: () => void };

/** For the app bar; a red dot tells that the list is narrowed. */
export const FilterButton = ({ isFiltered, onPress }: ButtonProps) => (
  <View>
    <BarButton name="tune" label="Filter" onPress={onPress} />
    {isFiltered && <View style={styles.dot} />}
  </View>
);

type ChipsProps = { onReset: () => void; onView: () => void };

/** Stands over the list while it is narrowed. */
export const FilterChips = ({ onReset, onView }: ChipsProps) => (
  <View style={styles.chips}>
    <Chip text="Reset Filter" onPress={onReset} />
    <Chip text="View filtered values" onPress={onView} />
  </View>
);

const Chip = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Box onPress={onPress} hitSlop={6} style={styles.chip}>
    <CustomTextNew text={text} txtColor={COLORS.statusBar} txtSize={13} txtWeight="500" />
  </Box>
);

type SheetProps = Pick<ComponentProps<typeof Sheet>, 'open' | 'onClose' | 'share'> &
  Pick<ComponentProps<typeof Facts>, 'facts'> & { onReset: () => void; onChange: () => void };

/** What the list is narrowed to. */
export function FilterSheet(props: SheetProps) {
  const { facts, onReset, onChange, share = 2 / 3, ...sheet } = props;
  function reset() {
    onReset();
    sheet.onClose();
  }
  return (
    <Sheet {...sheet} share={share} title="Filtered Data">
      <ScrollView>
        <Facts facts={facts} values="beside" />
      </ScrollView>
      <View style={styles.buttons}>
        <ButtonBar
          of={[
            { text: 'Reset Filter', onPress: reset, isOutlined: true },
            { text: 'Change Filter Data', onPress: onChange },
          ]}
        />
      </View>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    top: 9,
    right: 9,
    width: 9,
    height: 9,
    borderRadius: 5,
    backgroundColor: COLORS.absent,
    pointerEvents: 'none',
  },
  buttons: { marginHorizontal: -20 },
  chips: { flexDirection: 'row', gap: 8, paddingTop: 10, paddingHorizontal: 16 },
  chip: {
    minHeight: 36,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 100,
    backgroundColor: COLORS.lightPrimary2,
  },
});
