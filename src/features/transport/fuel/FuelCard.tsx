import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { dateOr, orText } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import type { FuelRequisition } from './records';

type Props = {
  requisition: FuelRequisition;
  /** Under its date and its code. */
  lines: readonly [label: string, value: unknown][];
  onPress?: () => void;
  /** At the upper right. */
  button?: ReactElement | false;
};

/** A fuel requisition in a list. */
export function FuelCard({ requisition, lines, onPress, button }: Props) {
  const all: Props['lines'] = [
    ['Date', dateOr(requisition.requsitionDate)],
    ['Code', requisition.fuelRequsitionCode],
    ...lines,
  ];
  const hasButton = Boolean(button);
  return (
    <Card onPress={onPress} holdsButtons={hasButton}>
      <Box onPress={hasButton ? onPress : undefined} style={styles.lines}>
        {all.map(([label, value]) => (
          <Text key={label} style={styles.line}>
            {label}: <Text style={styles.value}>{orText(value)}</Text>
          </Text>
        ))}
      </Box>
      {hasButton && <View style={styles.button}>{button}</View>}
    </Card>
  );
}

const styles = StyleSheet.create({
  lines: { gap: 2 },
  // Beside the two short lines, so that the others keep the whole width.
  button: { position: 'absolute', top: 14, right: 14 },
  line: { color: COLORS.graySubText, fontSize: 14, lineHeight: 21 },
  value: { color: COLORS.textNewBold, fontWeight: '500' },
});
