/*
 * Shows the employee's place on a map, the button that punches there, and the day's punches below.
 * `useWhereabouts` feeds its readings to `usePunch`, which gives back the list, the word for the
 * button and the action behind it. What sets this screen apart from a market visit comes in
 * through `remote`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { WhomLine } from '@/patterns/people/WhomLine';
import { useWhereabouts } from '@/patterns/position/useWhereabouts';
import type { ScreenProps } from '@/patterns/screens';
import { openAddress } from '@/platform/openAddress';
import { checkStoreVersion } from '@/platform/storeVersion';
import { PlaceOnMap, SPANS } from '@/ui/places/PlaceOnMap';
import { SHADOWS, SIZES } from '@/ui/theme';
import type { ForEmployee } from '../params';
import { PunchButton } from './PunchButton';
import { PunchCard } from './PunchCard';
import { remote } from './twins';
import { usePunch } from './usePunch';

/**
 * It stands outside the component so that it stays the same function at each render; a new one
 * would make `useFocusEffect` run again. It returns nothing, because a returned value would be
 * taken for a cleanup.
 */
function offerUpdate() {
  void checkStoreVersion().then((store) => store?.isNeeded && openAddress(store.storeUrl));
}

export function RemoteAttendanceMainIndex({ route }: ScreenProps<ForEmployee>) {
  const { employeeData } = route.params;
  const here = useWhereabouts({ by: 'watch' });
  const day = usePunch(remote, employeeData, here);
  useFocusEffect(offerUpdate);

  // Without a position the map and the button are gone, while the list below stays.
  const head = here.position && (
    <View>
      <PlaceOnMap point={here.position} span={SPANS.here} showsUser style={styles.map} />
      <PunchButton
        isIn={day.isIn}
        disabled={day.isSettingUp}
        isLoading={day.busy}
        onBtnPress={() => void day.punch()}
        btnstyle={styles.button}
        btnTextStyle={styles.word}
      />
      <WhomLine who={day.subject} style={styles.whom} />
    </View>
  );

  return (
    <RecordList
      bar={{ dateTime: true }}
      head={head}
      list={day.list}
      card={(punch) => <PunchCard punch={punch} />}
      look="lines"
      wait="above"
      empty={{ from: 'never' }}
    >
      {here.dialog}
    </RecordList>
  );
}

/**
 * The negative margin is half the button's height, 28 of 56, so the button straddles the lower
 * edge of the map.
 */
const styles = StyleSheet.create({
  map: { height: SIZES.height * 0.42 },
  button: {
    alignSelf: 'center',
    width: 220,
    height: 56,
    marginTop: -28,
    marginBottom: 8,
    ...SHADOWS.floating,
  },
  word: { fontSize: 18, fontWeight: '600' },
  whom: { paddingHorizontal: 16, paddingBottom: 8, textAlign: 'center' },
});
