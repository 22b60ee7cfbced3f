/*
 * Holds the whole gift form on one fixed screen, where the people picker opens as a panel between
 * the chips and the purposes. Picks go straight into the form's `peers` and show in the chips at
 * once, so there is no Next to confirm them. The panel's rows come from two loads, one of the
 * user's own unit and one across all units, and `usePanelContacts` decides which of them is shown.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { ALL_UNITS, getContactLandingForMeeting } from '@/patterns/people/contacts';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { PeopleList, PeopleSearch } from '@/patterns/people/PeopleList';
import { SEARCH_FROM } from '@/patterns/people/useContacts';
import { useUser } from '@/session/useUser';
import { BlockHead } from '@/ui/blocks';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { useKeyboardShown } from '@/ui/frame/useKeyboardShown';
import { IconButton } from '@/ui/IconButton';
import { COLORS, SIZES } from '@/ui/theme';
import { commonLook } from '../purposes';
import { MessageBlock, PointsBlock, SelectPeersRow, TITLE } from './blocks';
import { PeerChips } from './PeerChips';
import { PurposeGrid } from './PurposeGrid';
import { useGiftForm } from './useGiftForm';

/** The form with its picker inside, on one screen that does not scroll. No screen leads here. */
export function SendAppreciate() {
  const form = useGiftForm();
  const { peers, isValid } = form;
  const contacts = usePanelContacts();
  // While it is true, the panel takes the place of the row that opens it, and the Preview button
  // is gone from the footer.
  const [isPicking, setPicking] = useState(false);
  // Above the keyboard the form is cut off at its top: the fields stand at its end.
  const showsEnd = useKeyboardShown() && !isPicking;

  // With the text cleared, the panel next opens on the whole own unit. The peers picked so far
  // stay, as they are kept by the form.
  function closePanel() {
    setPicking(false);
    contacts.setText('');
  }

  // Valid points are not enough: with 5 points and no peer the button is still disabled.
  const previewButton = (
    <CustomButtonNew
      btnText="Preview"
      onBtnPress={form.preview}
      disabled={!isValid}
      btnstyle={[styles.button, !isValid && styles.grey]}
      btnTextStyle={!isValid && styles.greyText}
    />
  );

  return (
    <Page
      title={TITLE}
      isScrollView={false}
      style={[styles.body, showsEnd && styles.fromEnd]}
      footer={!isPicking && previewButton}
    >
      {!isPicking && <SelectPeersRow onPress={() => setPicking(true)} />}
      <PeerChips peers={peers.lines} onRemove={peers.remove} slides />
      {isPicking && (
        <View style={styles.panel}>
          <View style={styles.head}>
            <BlockHead
              title="Select your peers"
              hint="Select the employee you want to give recognition"
            />
            <IconButton name="expand-less" label="Close" onPress={closePanel} style={styles.up} />
            <PeopleSearch text={contacts.text} setText={contacts.setText} />
          </View>
          <PeopleList
            rows={contacts.rows}
            into={peers}
            choose="many"
            hasTicks={!contacts.areFound}
          />
        </View>
      )}
      <PurposeGrid form={form} look={commonLook} perLine={3} scrolls="down" />
      <PointsBlock form={form} />
      <MessageBlock form={form} />
    </Page>
  );
}

/**
 * Unlike a picker's: a short text narrows the own unit, which also stands in for a search that finds
 * nobody, and the user is never offered.
 */
function usePanelContacts() {
  const user = useUser();
  const [text, setText] = useState('');
  // Starts with an empty search whenever the screen gains focus. `useCallback` is needed: a new
  // function at each render would run the effect again and wipe the text while it is typed.
  useFocusEffect(useCallback(() => setText(''), []));

  // Decides which load asks: "Na" is still short and goes to the own unit, "Rahim U" goes to all
  // units.
  const isSearch = text.length >= SEARCH_FROM;
  const getContactData = (unit: Id) => getContactLandingForMeeting(user, unit, text);
  // Pauses during a search and keeps its last rows, ready to stand in. After "Na", a search that
  // finds nobody still shows Nadia Karim.
  const ownUnit = useList(() => getContactData(user.intBusinessUnitId), {
    refresh: [text],
    enabled: !isSearch,
  });
  // A short text gives an empty list without asking the server, which drops earlier findings and
  // hands the panel back to the own unit.
  const search = useList<EmployeeContactRow>(
    async () => (isSearch ? getContactData(ALL_UNITS) : []),
    { again: [isSearch], refresh: [text] },
  );

  const isOther = (row: EmployeeContactRow) => row.EmployeeId !== user.intEmployeeId;
  // Counted without the user: a search that finds only himself counts as finding nobody, and the
  // own unit is shown.
  const areFound = search.rows.some(isOther);
  // Filtered once more, because the user's own unit holds his row as well.
  return { text, setText, areFound, rows: (areFound ? search : ownUnit).rows.filter(isOther) };
}

/**
 * The panel needs a fixed height, as the page does not scroll and the list has to scroll inside
 * it.
 */
const styles = StyleSheet.create({
  body: { overflow: 'hidden' },
  fromEnd: { justifyContent: 'flex-end' },
  panel: { height: SIZES.height / 2, borderBottomWidth: 1, borderColor: COLORS.offDay },
  head: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 8 },
  up: { position: 'absolute', top: 4, right: 8 },
  button: { margin: 16, paddingVertical: 12 },
  grey: { backgroundColor: COLORS.iconGrayBackground },
  greyText: { color: COLORS.textGray },
});
