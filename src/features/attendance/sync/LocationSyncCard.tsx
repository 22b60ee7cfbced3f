/*
 * Draws the attendance card that says whether the position is tracked, with the last report, the
 * step count and a map in a layer. Whenever the screen is in front, and again if the hours begin
 * or end there, it resumes tracking and after that the step counter. `isTracked`, worked out at
 * each render, decides the words and what `resume` is told. Position and address come back as
 * state from the tracking hook, while the figures of the last report are read from the root store.
 */
import { useFocusEffect, useIsFocused } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { useLatest } from '@/patterns/useLatest';
import { useObserved } from '@/session/useObserved';
import { rootStore } from '@/store/RootStore';
import { Box } from '@/ui/Box';
import { Icon } from '@/ui/Icon';
import { Layer } from '@/ui/layers/Layer';
import { PlaceOnMap, SPANS } from '@/ui/places/PlaceOnMap';
import { COLORS } from '@/ui/theme';
import type { LocationSyncConfig } from './operations';
import { isWithinWorkingHour } from './rules';
import { useStepCount } from './useStepCount';
import { useTracking } from './useTracking';

export function LocationSyncCard({ locationConfig }: { locationConfig: LocationSyncConfig }) {
  const { position, address, ...tracking } = useTracking(locationConfig);
  // Both hooks hold their watch through `useOneWatch`, so it lives as long as this card: losing
  // focus stops nothing, unmounting ends both. Steps are resumed outside working hours too, since
  // only tracking looks at the flag.
  const steps = useStepCount();
  const [isMapShown, showMap] = useState(false);
  // Its result is dropped. The call is here for the render that a change of focus brings, in which
  // the next line reads the clock again.
  useIsFocused(); // the working hours may have begun or ended meanwhile
  const isTracked = isWithinWorkingHour(locationConfig);

  // One after the other: Android refuses a second permission while its dialog for the first is up.
  const resume = useLatest((tracked: boolean) => tracking.resume(tracked).then(steps.resume));
  // Also when it changes in front: on a new day the focus comes before that day's hours.
  useFocusEffect(useCallback(() => void resume.current(isTracked), [resume, isTracked]));

  return (
    <View style={styles.card}>
      <Box aria-label="Show map" disabled={position && !isTracked} onPress={() => showMap(true)}>
        <Image source={IMAGES.locationMap} style={styles.picture} />
      </Box>
      <View style={styles.texts}>
        <View style={styles.steps}>
          <Text style={styles.strong}>Steps</Text>
          <Icon name="directions-walk" size={16} color={COLORS.textNewBold} />
          <Text style={styles.strong}>: {steps.isMissing ? 'Not available' : steps.count}</Text>
        </View>
        <Text style={[styles.strong, { color: isTracked ? COLORS.primary : COLORS.darkGray }]}>
          {isTracked ? 'GPS ON' : 'GPS OFF'}
        </Text>
        {isTracked ? (
          <LastReport address={address} />
        ) : (
          <Text style={styles.large}>Not Tracked</Text>
        )}
      </View>
      <Layer
        open={isMapShown}
        onClose={() => showMap(false)}
        closesOutside
        label="Current location"
        style={styles.backdrop}
      >
        {position && (
          <PlaceOnMap
            point={position}
            span={SPANS.here}
            circle={false}
            showsUser
            showsTraffic
            style={styles.map}
          />
        )}
      </Layer>
    </View>
  );
}

/**
 * Stands outside the component, so `useObserved` is given the same function at each render. With
 * 9:05 AM, 12.35 and 120 in the store it gives "Last update: 9:05 AM," and below it "Accuracy:
 * 12.35, Distance: 120 Meters". After a reset the accuracy reads 0.00.
 */
function reportInWords() {
  const { lastupdateTime = '', accuracy, ditance = '' } = rootStore.previousLocationInfo ?? {};
  return `Last update: ${lastupdateTime},\nAccuracy: ${accuracy?.toFixed(2) ?? ''}, Distance: ${ditance} Meters`;
}

/**
 * The two lines may speak of different readings. The first changes only when the server has
 * accepted a report, the address with each new reading, even one too near the last report to be
 * sent.
 */
function LastReport({ address }: { address: string }) {
  return (
    <>
      <Text style={styles.line}>{useObserved(reportInWords)}</Text>
      <Text numberOfLines={2} style={styles.line}>
        Current Location | <Text style={styles.address}>{address}</Text>
      </Text>
    </>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'flex-start', gap: 14 },
  picture: { width: 56, height: 56, borderRadius: 12 },
  texts: { flex: 1, gap: 1 },
  steps: { flexDirection: 'row', alignItems: 'center', gap: 2 },
  strong: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20, fontWeight: '600' },
  large: { color: COLORS.graySubText, fontSize: 22, lineHeight: 30, fontWeight: '600' },
  line: { color: COLORS.graySubText, fontSize: 12, lineHeight: 18 },
  address: { fontStyle: 'italic' },
  backdrop: { paddingHorizontal: 16, backgroundColor: COLORS.modalUnderBgColor },
  map: { width: '100%', height: '65%', borderRadius: 12 },
});
