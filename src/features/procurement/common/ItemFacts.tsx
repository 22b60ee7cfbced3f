import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { orText } from '@/ui/format/fallbacks';
import { Sheet, type SheetProps } from '@/ui/Sheet';
import { COLORS } from '@/ui/theme';

/** As the servers' lines name them. A record with other names maps them first. */
export type ItemClass = {
  itemCategoryName?: string | null;
  itemSubCategoryName?: string | null;
  itemTypeName?: string | null;
  itemDescription?: string | null;
};

/** The screens spell it in two ways. */
export type TypeLabel = 'Item-Type:' | 'Item Type:';

type Props = {
  item: ItemClass | undefined;
  typeLabel: TypeLabel;
  /** Stands for a missing value. */
  alt?: string;
};

/** The grey box that says what kind of thing an item is. */
export function ItemFacts({ item, typeLabel, alt }: Props) {
  const lines = [
    ['Category:', item?.itemCategoryName],
    ['Sub-Category:', item?.itemSubCategoryName],
    [typeLabel, item?.itemTypeName],
    ['Description:', item?.itemDescription],
  ] as const;
  return (
    <View style={styles.box}>
      {lines.map(([label, value]) => (
        <Text key={label} style={styles.line}>
          <Text style={styles.label}>{label}</Text> {orText(value, alt)}
        </Text>
      ))}
    </View>
  );
}

/** A sheet about one item, by default two thirds of the window high. Its content scrolls. */
export function ItemSheet({ children, share = 2 / 3, ...sheet }: SheetProps) {
  return (
    <Sheet {...sheet} share={share}>
      <ScrollView contentContainerStyle={styles.sheet}>{children}</ScrollView>
    </Sheet>
  );
}

/** The line that a sheet tells of. It outlasts `open`, so the sheet keeps its words as it leaves. */
export function useLineSheet<Line>() {
  const [{ line, open }, set] = useState<{ line?: Line; open: boolean }>({ open: false });
  return {
    line,
    show: useCallback((pressed: Line) => set({ line: pressed, open: true }), []),
    sheet: { open, onClose: () => set((was) => ({ ...was, open: false })) },
  };
}

const styles = StyleSheet.create({
  box: { gap: 4, padding: 12, borderRadius: 8, backgroundColor: COLORS.newGray },
  line: { color: COLORS.textNewColor, fontSize: 14, lineHeight: 20 },
  label: { color: COLORS.textNewBold, fontWeight: '600' },
  sheet: { gap: 4, paddingBottom: 24 },
});
