import { useCallback, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { CardLine } from '@/ui/DocumentCard';
import { Facts, type Fact } from '@/ui/Facts';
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

/** What the lines of all stored documents say of their item. */
export type ItemRow = ItemClass & {
  rowId?: number;
  itemId?: number;
  itemName?: string;
  itemCode?: string;
  uoMid?: number;
  uoMname?: string;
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

type FactsSheetProps = Pick<SheetProps, 'open' | 'onClose' | 'share' | 'title' | 'label'> &
  Omit<Props, 'item' | 'typeLabel'> & {
    item: (ItemClass & { itemName?: string | null }) | undefined;
    typeLabel?: TypeLabel;
    /** Repeats the item's description under the title. */
    hasDescription?: boolean;
    /** Over and under the grey box. */
    above?: readonly Fact[];
    below?: readonly Fact[];
    values?: 'under' | 'beside' | 'in a column';
    children?: ReactNode;
  };

/** An `ItemSheet` with the item's name, the grey box, and a few facts around it. */
export function ItemFactsSheet(props: FactsSheetProps) {
  const { item, typeLabel = 'Item Type:', alt, hasDescription, ...rest } = props;
  const { above, below, values, children, ...sheet } = rest;
  return (
    <ItemSheet title={orText(item?.itemName, alt)} {...sheet}>
      {hasDescription && (
        <View style={styles.description}>
          <CardLine as="small" text={orText(item?.itemDescription, alt)} />
        </View>
      )}
      {above && <Facts facts={above} values={values} />}
      <ItemFacts item={item} typeLabel={typeLabel} alt={alt} />
      {below && <Facts facts={below} values={values} />}
      {children}
    </ItemSheet>
  );
}

/** "40 Pcs" behind a tag. A missing or zero part leaves its place empty. */
export const quantityFact = (label: string, quantity: unknown, unit: unknown): Fact => ({
  icon: 'sell',
  label,
  value: `${orText(quantity)} ${orText(unit)}`,
});

export const purposeFact = (purpose: unknown): Fact => ({
  icon: 'notes',
  label: 'Item Purpose',
  value: orText(purpose),
});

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
  description: { marginBottom: 4 },
  sheet: { gap: 4, paddingBottom: 24 },
});
