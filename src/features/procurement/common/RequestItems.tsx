import { memo } from 'react';
import { orText } from '@/ui/format/fallbacks';
import { Entries } from '@/ui/Entries';
import { ItemFactsSheet, quantityFact, useLineSheet } from './ItemFacts';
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
export function RequestItems({ titleOf, ...list }: Props) {
  const { line: shown, show, sheet } = useLineSheet<PurchaseRequestRow>();
  return (
    <>
      <ItemLines {...list} show={show} />
      <ItemFactsSheet
        {...sheet}
        item={shown}
        title={shown && (titleOf ?? list.nameOf)(shown)}
        typeLabel="Item-Type:"
        below={[
          quantityFact('Request Quantity', shown?.requestQuantity, shown?.uoMname),
          { icon: 'assignment', label: 'Item Purpose', value: shown?.remarks },
        ]}
      />
    </>
  );
}

type LinesProps = Omit<Props, 'titleOf'> & { show: (line: PurchaseRequestRow) => void };

// There can be hundreds, which the sheet must not draw again as it comes and goes.
const ItemLines = memo(function ItemLines(props: LinesProps) {
  const { lines, nameOf, quantityLabel, onRemove, show } = props;
  const entries = lines.map((line, at) => ({
    title: nameOf(line),
    lines: [`${quantityLabel}${line.requestQuantity ?? ''} ${orText(line.uoMname)}`],
    onPress: () => show(line),
    remove: onRemove && { onPress: () => onRemove(at) },
  }));
  return <Entries of={entries} hasArrows={false} />;
});
