import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useShownWhole } from '@/patterns/lists/whole';
import { BarButton } from '@/ui/appBar/BarButton';
import { Box } from '@/ui/Box';
import { ButtonBar } from '@/ui/ButtonBar';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts, type Fact } from '@/ui/Facts';
import { Sheet } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';

type Filter = {
  isFiltered: boolean;
  /** What the list is narrowed to. */
  facts: readonly Fact[];
  /** The share of the window's height that these take. */
  share?: number;
  onReset: () => void;
  /** Opens the filter's own screen. */
  onChange: () => void;
};

/** What a list with a filter of its own shows of it. */
export function useFilterControls({ isFiltered, facts, share = 2 / 3, onReset, onChange }: Filter) {
  const [isOpen, setIsOpen] = useState(false);
  const show = () => setIsOpen(true);
  const close = () => setIsOpen(false);
  useShownWhole(onReset);
  function reset() {
    onReset();
    close();
  }
  return {
    /** For the app bar; a red dot tells that the list is narrowed. */
    button: (
      <View>
        <BarButton name="tune" label="Filter" onPress={isFiltered ? show : onChange} />
        {isFiltered && <View style={styles.dot} />}
      </View>
    ),
    /** For over the rows, while they are narrowed. */
    chips: (
      <View style={styles.chips}>
        <Chip text="Reset Filter" onPress={onReset} />
        <Chip text="View filtered values" onPress={show} />
      </View>
    ),
    sheet: (
      <Sheet open={isOpen} onClose={close} share={share} title="Filtered Data">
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
    ),
  };
}

const Chip = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Box onPress={onPress} hitSlop={6} style={styles.chip}>
    <CustomTextNew text={text} txtColor={COLORS.statusBar} txtSize={13} txtWeight="500" />
  </Box>
);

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
