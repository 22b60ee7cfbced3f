import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { MapView } from '@/platform/map';
import type { MapProps, Span } from '@/platform/map/types';
import type { Point } from '@/platform/position/types';
import { COLORS } from '../theme';

/** The first views that the screens open with; each shows about a kilometre. */
export const SPANS = {
  /** Around the phone. */
  here: { latitudeDelta: 0.0001, longitudeDelta: 0.0100133333 },
  /** Around a registered place or a day's punches. */
  place: { latitudeDelta: 0.010202, longitudeDelta: 0.000111 },
  /** Around a place that waits for approval. */
  proposal: { latitudeDelta: 0.00001, longitudeDelta: 0.01000133333 },
} satisfies Record<string, Span>;

/** Only drawn: nothing on the phone measures a distance against it. */
const CIRCLE = { radius: 200, colour: COLORS.primary, fill: 'rgba(230,238,255,0.5)' };

type Props = Omit<Partial<MapProps>, 'region' | 'circle'> & {
  /** The first view's centre. Unless `pins` are given it has the pin, which moves with it. */
  point: Point;
  span: Span;
  /** The width of the outline of the circle around the point; false draws no circle. */
  circle?: number | false;
  /** Has to give it a height. */
  style: StyleProp<ViewStyle>;
};

export function PlaceOnMap({ point, span, circle = 1.5, style, ...map }: Props) {
  const centre = { latitude: point.latitude, longitude: point.longitude };
  return (
    <View role="group" aria-label="Map" style={[styles.ground, style]}>
      <MapView
        region={{ ...centre, ...span }}
        pins={[centre]}
        circle={circle === false ? undefined : { ...CIRCLE, centre, outline: circle }}
        {...map}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { overflow: 'hidden', backgroundColor: COLORS.newGray },
});
