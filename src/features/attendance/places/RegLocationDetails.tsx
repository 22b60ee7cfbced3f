/*
 * Shows one registered place on a map that fills the page. The row from the route is turned into a
 * point first, and if it yields none, no map is drawn.
 */
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { PlaceOnMap, SPANS } from '@/ui/places/PlaceOnMap';
import { pointOf, type StoredPoint } from '@/ui/places/points';

export function RegLocationDetails({ route }: ScreenProps<{ regLocaitonData: StoredPoint }>) {
  const point = pointOf(route.params.regLocaitonData);
  return (
    <Page
      title="Reg. Location Details"
      leaves="cross"
      bar={{ headerColor: true }}
      isScrollView={false}
    >
      {point && <PlaceOnMap point={point} span={SPANS.place} style={{ flex: 1 }} />}
    </Page>
  );
}
