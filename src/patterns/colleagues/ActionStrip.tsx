/*
 * Draws the strip of round buttons for one colleague. Each render builds the list of actions anew
 * from the row, the session's edition and the callbacks of the host, drops what `when` rules out
 * and draws the rest. Sheets and card sharing stay with the host; the strip itself sends only the
 * two marks, through `useMark`. The marks shown are read from the row, so they change when a new
 * row is passed in.
 */
import { ActivityIndicator, ScrollView, StyleSheet } from 'react-native';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { useAction } from '../acting/useAction';
import type { EmployeeContactRow } from '../people/contacts';
import { useOpen } from '../screens';
import { useHost } from './host';
import { anyBody, createBookMarked, createThumsDown } from './operations';
import { showOnMap, writeSms } from './reach';
import { turnedLink } from './SwitchBoardSheet';

type Action = {
  label: string;
  /**
   * Also the button's React key, so no two actions may share an icon.
   */
  icon: string;
  press: () => void;
  /** The icon's colour while the mark is set. */
  marked?: string;
  /**
   * Puts a spinner in place of the icon.
   */
  busy?: boolean;
  /**
   * Only an explicit false hides the button; left out, it shows in every edition.
   */
  when?: boolean;
};

export function ActionStrip({ person }: { person: EmployeeContactRow }) {
  const { switchBoard, shareCard, isSharing, meetMe, stripEnd } = useHost();
  const open = useOpen();
  // Outside the client edition four of the nine buttons remain: appreciate, thumbs down, text
  // message and contact details.
  const isClient = editionOf(useUser()) === 'client';
  // Two calls keep two busy states, so a bookmark on its way puts no spinner on the thumb.
  const thumbsDown = useMark(createThumsDown, person);
  const bookmark = useMark(createBookMarked, person);

  const actions: Action[] = [
    { label: 'Switch board', icon: 'link', press: () => switchBoard(person), when: isClient },
    {
      label: 'Share business card',
      icon: 'share',
      press: () => shareCard?.(person),
      busy: isSharing,
      when: isClient && shareCard !== undefined,
    },
    {
      label: 'Appreciate',
      icon: 'thumb-up-off-alt',
      press: () => open(['CreateAppreciate', { empDetails: person }]),
    },
    {
      label: person.isThumbsDown ? 'Remove thumbs down' : 'Thumbs down',
      icon: 'thumb-down-off-alt',
      marked: person.isThumbsDown ? COLORS.yellow : undefined,
      ...thumbsDown,
    },
    { label: 'Text message', icon: 'chat', press: () => writeSms(person.Phone) },
    {
      label: 'Contact details',
      icon: 'info',
      press: () => open(['EployeeDirectoryDetails', { employeeDetails: person }]),
    },
    {
      label: person.isBookmarked ? 'Remove bookmark' : 'Bookmark',
      icon: 'star',
      marked: person.isBookmarked ? COLORS.late : undefined,
      ...bookmark,
      when: isClient,
    },
    { label: 'Meet me', icon: 'notifications', press: () => meetMe(person), when: isClient },
    { label: 'Map', icon: 'place', press: () => showOnMap(person.presentAddress), when: isClient },
  ];

  // A `stripEnd` of 60 ends the client's strip with 60 in place of the usual 8; with 0 the 8
  // stays.
  return (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={[styles.strip, isClient && stripEnd > 0 && { paddingRight: stripEnd }]}
    >
      {actions
        .filter(({ when }) => when !== false)
        .map(({ label, icon, press, marked = COLORS.white, busy }) => (
          <Box key={icon} aria-label={label} aria-busy={busy} onPress={press} style={styles.button}>
            {busy ? (
              <ActivityIndicator color={COLORS.white} />
            ) : (
              <Icon name={icon} size={22} color={marked} style={icon === 'link' && turnedLink} />
            )}
          </Box>
        ))}
    </ScrollView>
  );
}

function useMark(toggle: typeof createBookMarked, person: EmployeeContactRow) {
  const user = useUser();
  const { marked } = useHost();
  const { run, busy } = useAction({
    async call() {
      const answer = await toggle(user, person);
      // Tells the host before `useAction` has the answer. In `Colleagues` a true closes the strip,
      // a false leaves it open, and both are passed on to `afterMark`.
      marked(anyBody(answer).is === 'done');
      return answer;
    },
    as: anyBody,
    isRepeatable: true,
    says: { done: 'Successfull.' },
  });
  // Named as in `Action`, so that the result can be spread into an entry.
  return { press: run, busy };
}

const styles = StyleSheet.create({
  strip: { gap: 8, paddingHorizontal: 8, paddingBottom: 10 },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: COLORS.primary,
  },
});
