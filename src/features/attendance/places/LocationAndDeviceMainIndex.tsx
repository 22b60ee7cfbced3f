/*
 * Lists the phones and places registered for one employee and, for an office admin, the office
 * locations on a second tab. The tab's value picks the list, the fields of a card, the way a row
 * is deleted and what the add button does. All three lists come from one hook and are reloaded
 * together after a registration or a deletion. A phone is registered here after a question, with
 * the latest position reading, while a place is added on a screen of its own.
 */
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { RecordList } from '@/patterns/lists/RecordList';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Reachable } from '@/patterns/loading/outOfReach';
import type { List } from '@/patterns/loading/useLoad';
import { forWhom } from '@/patterns/people/WhomLine';
import { useWatch } from '@/patterns/position/useWatch';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { device } from '@/platform/device';
import type { Position } from '@/platform/position/types';
import { subjectOf } from '@/session/subject';
import { useUser } from '@/session/useUser';
import { Band } from '@/ui/Band';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { useFloatingMenu } from '@/ui/frame/useFloatingMenu';
import { Dialog } from '@/ui/layers/Dialog';
import { NoData } from '@/ui/NoData';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import type { ForEmployee } from '../params';
import { deviceRegistrationOf, officeRemovalOf } from './bodies';
import { DeviceCard, PlaceCard } from './cards';
import { addLocation, addMasterLocation, deleteDevice, deleteLocation } from './operations';
import type { MasterLocationRow, RegisteredLocationRow } from './operations';
import { useRegistrations } from './useRegistrations';

/** The value says whether the tab is that of the office locations. */
const TABS = [
  { label: 'MY ASSIGN', value: false },
  { label: 'ADMIN LOCATION', value: true },
];

const QUESTION = 'Are you sure, you want to register your device for online attendence?';

export function LocationAndDeviceMainIndex({ route }: ScreenProps<ForEmployee>) {
  const { employeeData } = route.params;
  const user = useUser();
  const open = useOpen();
  const who = subjectOf(employeeData, user);
  const whom = forWhom(who, user);
  const lists = useRegistrations(user, who);
  const [isAdminLocation, setAdminLocation] = useState(false);
  const [isAsking, setAsking] = useState(false);

  // Nothing here shows it: it only goes with the phone's registration.
  const position = useRef<Position>(null);
  // Each reading replaces the last one in the ref and redraws nothing. Before the first reading
  // the ref is null, and a phone can be registered all the same, with empty coordinates.
  const readAfresh = useWatch((reading) => (position.current = reading));

  const registering = useAction({
    // The ref is read inside the call, so the body gets the latest reading at the time of sending,
    // not the one from when the dialog was opened.
    call: () => addLocation(deviceRegistrationOf(who, position.current)),
    reload: lists.reload,
    says: serverWords,
  });

  // One action serves phones, places and offices. The first argument only fills in the question,
  // the second is the row concerned, and the third sends the request that fits this kind of row.
  const deleting = useAction<[what: string, row: object, call: () => Promise<unknown>]>({
    decides: (_, row) => [row],
    ask: (what) => ({ text: `Are you sure to delete the ${what}?` }),
    call: (_what, _row, call) => call(),
    says: serverWords,
    // The reload is started but not returned, so the action gets no promise to wait for. A refused
    // delete rereads the lists as well, through `rereadAfterFailure`.
    after: () => void lists.reload(),
    rereadAfterFailure: lists.reload,
  });
  // This is a right of the signed-in user, not of the employee shown. Without it users cannot
  // delete even their own phones and places.
  const mayDelete = Boolean(user.isSupNLMORManagement);
  // Gives undefined where deleting is not allowed, and the cards then draw no button. Otherwise it
  // gives a function, so nothing runs before the press.
  const deletes = (...input: Parameters<typeof deleting.run>) =>
    mayDelete ? () => deleting.run(...input) : undefined;

  // Hands on `employeeData` as it came, since the next screen works out its subject by itself. The
  // tab decides whether that screen registers an office.
  const addPlace = () => open(['AddLocationIndex', { employeeData, isAdminLocation }]);
  // Asks for a new reading before the menu's action runs, so that it has the time of the dialog to
  // arrive. The add button of the office tab calls `addPlace` directly.
  const afresh = (action: () => void) => () => {
    readAfresh();
    action();
  };
  const actions = useFloatingMenu([
    {
      name: 'deviceRegistration',
      text: 'Device Registration',
      icon: 'smartphone',
      onPress: afresh(() => setAsking(true)),
    },
    { name: 'addLocation', text: 'Add Location', icon: 'map', onPress: afresh(addPlace) },
  ]);

  // A manager's own phone says nothing about an employee's.
  const knowsPhone = !mayDelete || who.employeeId === user.intEmployeeId;
  // This is the list's head on the first tab, above the location cards, so it also holds their
  // heading and their notice of emptiness. A phone is marked as expired when its ID is not that of
  // this phone: with rows "a1" and "b2" on phone "a1", only "b2" is marked.
  const devices = (
    <View>
      <Heading text={whom} />
      <Heading text="Device" />
      <LoadFailed of={lists.devices} />
      {isEmpty(lists.devices) && <Nothing />}
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.devices}
      >
        {lists.devices.rows.map((row, at) => (
          <Reachable key={at} row={row}>
            <DeviceCard
              row={row}
              isExpired={knowsPhone && row.strDeviceId !== device.id}
              onDelete={deletes('registered Device', row, () => deleteDevice(row))}
            />
          </Reachable>
        ))}
      </ScrollView>
      <Band />
      <Heading text="Location" />
      {isEmpty(lists.locations) && <Nothing />}
    </View>
  );

  const shown = isAdminLocation ? lists.offices : lists.locations;

  // Takes rows of either list: the type joins both, and their fields are optional. Only the fields
  // of the current tab may be read.
  function card(row: RegisteredLocationRow & MasterLocationRow) {
    // Offices have no delete operation of their own. The one that adds them is sent a body with
    // the office's ID and `isActive` false.
    const removeOffice = () => addMasterLocation(officeRemovalOf(user, row.intMasterLocationId));
    const own = isAdminLocation
      ? {
          name: row.strPlaceName,
          status: row.strStatus,
          onDelete: deletes('Master Location', row, removeOffice),
        }
      : {
          name: row.strAddress,
          status: row.Status,
          onDelete: deletes('registered Location', row, () => deleteLocation(row)),
        };
    // The whole row goes along, but the details screen reads only its coordinates.
    const onPress = () => open(['RegLocationDetails', { regLocaitonData: row }]);
    return (
      <View style={styles.inset}>
        <PlaceCard {...own} point={row} onPress={onPress} />
      </View>
    );
  }

  // `busy` also covers a running registration or deletion. The list's own notice of emptiness is
  // off on the first tab, where the head shows one, and the add button is gone while the dialog
  // asks.
  return (
    <RecordList
      title="Location & Device"
      tabs={
        user.isOfficeAdmin && (
          <Tabs look="line" of={TABS} value={isAdminLocation} onChange={setAdminLocation} />
        )
      }
      head={isAdminLocation ? undefined : devices}
      list={{
        ...shown,
        busy: lists.busy || registering.busy || deleting.busy,
        question: String(isAdminLocation),
      }}
      card={card}
      look="lines"
      wait="over"
      empty={{ from: isAdminLocation ? 'first answer' : 'never' }}
      add={isAsking ? undefined : isAdminLocation ? addPlace : actions.open}
    >
      {actions.menu}
      {deleting.dialog}
      <Dialog
        open={isAsking}
        onClose={() => setAsking(false)}
        slides
        title="Device Registration"
        text={`${QUESTION}\n\n${whom && `${whom}\n`}Device: ${device.name}\nDevice ID: ${device.id}`}
        buttons={[{ text: 'CANCEL' }, { text: 'REGISTER', onPress: () => registering.run() }]}
      />
    </RecordList>
  );
}

const Heading = ({ text }: { text: string }) => (
  <CustomTextNew text={text} role="heading" txtStyle={[styles.inset, styles.heading]} />
);

const Nothing = () => <NoData text="No data found" />;

/**
 * No rows alone does not mean that nothing is registered: they are also missing before the first
 * answer and after a failed load. Only an answer that did not fail counts.
 */
const isEmpty = ({ rows, answered, failed }: List<object>) =>
  rows.length === 0 && answered && !failed;

const styles = StyleSheet.create({
  inset: { paddingHorizontal: 16 },
  heading: {
    paddingTop: 16,
    color: COLORS.textNewBold,
    fontSize: 16,
    lineHeight: 24,
    fontWeight: '600',
  },
  devices: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
});
