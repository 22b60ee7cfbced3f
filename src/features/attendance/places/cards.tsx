/*
 * Draws the cards for a registered place and a registered phone. The cards decide nothing
 * themselves: the caller says whether a phone has expired, and a card offers deletion only if it
 * is given a handler for it. Missing texts go through `orText`. The lines of a place are exported
 * separately, for use without the card around them.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BarredLine } from '@/ui/BarredLine';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { coordinatesOf, type StoredPoint } from '@/ui/places/points';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import type { RegisteredDeviceRow } from './operations';

type Place = { name: string | undefined; address?: string; point: StoredPoint };

export function PlaceLines({ name, address, point }: Place) {
  return (
    <View style={styles.lines}>
      <CustomTextNew text={orText(name)} txtStyle={styles.title} />
      <CustomTextNew text={orText(address)} txtStyle={styles.line} />
      <BarredLine parts={coordinatesOf(point)} />
    </View>
  );
}

/**
 * Both handlers are optional. Without `onDelete` the card has no Delete button at all, rather than
 * a disabled one.
 */
type PlaceProps = Place & {
  status: string | undefined;
  onPress?: () => void;
  onDelete?: () => void;
};

/**
 * What is left after the three named props is exactly what `PlaceLines` takes: name, address and
 * point.
 */
export function PlaceCard({ status, onPress, onDelete, ...place }: PlaceProps) {
  return (
    <Card style={styles.card}>
      <Box onPress={onPress} style={styles.place}>
        <Disc icon="map" />
        <View style={styles.texts}>
          <PlaceLines {...place} />
          <StatusChip text={orText(status)} style={styles.status} />
        </View>
      </Box>
      {/* Over the card's button, not in it: a screen reader does not look into a button. */}
      {onDelete && (
        <View style={styles.corner}>
          <Delete onPress={onDelete} />
        </View>
      )}
    </Card>
  );
}

type DeviceProps = { row: RegisteredDeviceRow; isExpired: boolean; onDelete?: () => void };

/**
 * The bottom row is left out when it would have nothing to hold, because the card's `gap` would
 * otherwise add empty space below the texts.
 */
export function DeviceCard({ row, isExpired, onDelete }: DeviceProps) {
  return (
    <Card style={styles.device}>
      <Apart>
        <Disc icon="smartphone" />
        <StatusChip text={orText(row.Status)} />
      </Apart>
      <View style={styles.texts}>
        <CustomTextNew text={orText(row.strDeviceName)} txtStyle={styles.title} />
        <CustomTextNew text={orText(row.strDeviceId)} txtStyle={styles.line} />
      </View>
      {(onDelete !== undefined || isExpired) && (
        <Apart>
          {onDelete && <Delete onPress={onDelete} />}
          {isExpired && <CustomTextNew text="Expired" txtColor={COLORS.red} txtWeight="600" />}
        </Apart>
      )}
    </Card>
  );
}

/**
 * Puts two children at opposite ends of a row. A single child stays on the left, so "Expired"
 * moves there when there is no Delete button.
 */
const Apart = ({ children }: { children: ReactNode }) => (
  <View style={styles.apart}>{children}</View>
);

/**
 * The icon of 22 and a padding of 10 on each side make 42, and the radius of 21 is half of that,
 * hence a circle. A change to one of these numbers needs the others changed, too.
 */
const Disc = ({ icon }: { icon: string }) => (
  <View style={styles.disc}>
    <Icon name={icon} size={22} color={COLORS.primary} />
  </View>
);

/**
 * The button is 44 high to be easy to hit, but its margin of -10 on each side lets it take up only
 * 24 in the layout.
 */
const Delete = ({ onPress }: { onPress: () => void }) => (
  <Box onPress={onPress} style={styles.delete}>
    <Icon name="delete-outline" size={18} color={COLORS.absent} />
    <CustomTextNew text="Delete" txtColor={COLORS.absent} txtWeight="500" />
  </Box>
);

/**
 * The corner's `left` of 66 is the padding of 12, the disc of 42 and the gap of 12, which is where
 * the texts begin. It lies beside the status, whose width is limited to 60% to leave room. The
 * place card's padding sits on the inner box, so that a press near the edge counts as well.
 */
const styles = StyleSheet.create({
  card: { padding: 0 },
  place: { flexDirection: 'row', alignItems: 'flex-start', gap: 12, padding: 12 },
  texts: { flex: 1 },
  lines: { gap: 2 },
  title: { color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  line: { color: COLORS.graySubText, fontSize: 13, lineHeight: 19 },
  status: { alignSelf: 'flex-end', maxWidth: '60%', marginTop: 8 },
  corner: { position: 'absolute', left: 66, bottom: 12 },
  device: { gap: 10, width: 200, padding: 12 },
  apart: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  disc: { padding: 10, borderRadius: 21, backgroundColor: COLORS.lightPrimary2 },
  delete: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 44,
    margin: -10,
    padding: 8,
  },
});
