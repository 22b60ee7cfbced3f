import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { Facts } from '@/ui/Facts';
import { orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { CardLine } from './DocumentCard';
import { ItemFacts, ItemSheet, useLineSheet } from './ItemFacts';
import type { PurchaseRequestRow } from './purchaseRequest';

type Props = {
  lines: readonly PurchaseRequestRow[];
  nameOf: (line: PurchaseRequestRow) => string;
  /** Where the sheet's title is not the line's name. */
  titleOf?: (line: PurchaseRequestRow) => string;
  quantityLabel: string;
  /** Gives each line a red cross. */
  onRemove?: (at: number) => void;
};

/** "V-Belt B72 [BLT-B.72]" */
export const nameWith = (mark: 'itemCode' | 'itemId') => (line: PurchaseRequestRow) =>
  `${orText(line.itemName)} [${orText(line[mark])}]`;

/** The lines of a purchase request. A press on one opens a sheet that tells the rest. */
export function RequestItems({ lines, nameOf, titleOf = nameOf, quantityLabel, onRemove }: Props) {
  const { line: shown, show, sheet } = useLineSheet<PurchaseRequestRow>();
  return (
    <>
      <Lines>
        {lines.map((line, at) => (
          <View key={`${line.rowId} ${line.itemId} ${at}`} style={styles.line}>
            {onRemove && (
              <IconButton
                name="close"
                label={`Remove ${orText(line.itemName)}`}
                size={22}
                color={COLORS.red}
                onPress={() => onRemove(at)}
                style={styles.cross}
              />
            )}
            <Box onPress={() => show(line)} style={styles.texts}>
              <CardLine text={nameOf(line)} />
              <CardLine
                as="small"
                text={`${quantityLabel}${line.requestQuantity ?? ''} ${orText(line.uoMname)}`}
              />
            </Box>
          </View>
        ))}
      </Lines>
      <ItemSheet {...sheet} title={shown && titleOf(shown)}>
        <ItemFacts item={shown} typeLabel="Item-Type:" />
        <Facts
          facts={[
            {
              icon: 'sell',
              label: 'Request Quantity',
              value: `${orText(shown?.requestQuantity)} ${orText(shown?.uoMname)}`,
            },
            { icon: 'assignment', label: 'Item Purpose', value: shown?.remarks },
          ]}
        />
      </ItemSheet>
    </>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  cross: { marginLeft: -12 },
  texts: { flex: 1, gap: 2, paddingVertical: 12 },
});
