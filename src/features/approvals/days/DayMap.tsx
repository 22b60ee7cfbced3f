/*
 * Draws the punches as pins joined by a track, or a spinner as long as there is nothing to draw.
 * The centre is the first pin, else the application's point, else the approver's position.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useWatch } from '@/patterns/position/useWatch';
import type { Pin } from '@/platform/map/types';
import type { Point } from '@/platform/position/types';
import { PlaceOnMap, SPANS } from '@/ui/places/PlaceOnMap';
import { COLORS } from '@/ui/theme';

type Props = {
  /** Missing until the punches have been answered. */
  pins: Pin[] | undefined;
  /** The application's own point. */
  fallback: Point | undefined;
  dashes?: number[];
};

/** The way through a day's punches. The approver's position only centres a map that has no point. */
export function DayMap({ pins, fallback, dashes }: Props) {
  // Stays null until useWatch reports a position, and the spinner stays with it when no other
  // point exists.
  const [approver, setApprover] = useState<Point | null>(null);
  const point = pins?.[0] ?? fallback;
  // Waits for the answer, because missing pins may still bring a point. It stands above the early
  // return since hooks must run in the same order on each render.
  useWatch(setApprover, { enabled: pins !== undefined && !point });
  const centre = point ?? approver;

  if (!pins || !centre) {
    return (
      <View style={[styles.map, styles.waiting]}>
        <ActivityIndicator aria-label="Loading" size="large" color={COLORS.primary} />
      </View>
    );
  }
  const points = pins.map(({ latitude, longitude }) => ({ latitude, longitude }));
  return (
    <PlaceOnMap
      point={centre}
      span={SPANS.place}
      circle={false}
      pins={pins}
      track={pins.length > 0 ? { points, dashes } : undefined}
      maxZoom={19.5}
      style={styles.map}
    />
  );
}

const styles = StyleSheet.create({
  map: { height: 300, marginBottom: 6 },
  waiting: { justifyContent: 'center' },
});
