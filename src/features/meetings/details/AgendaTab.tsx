/*
 * Lists a meeting's agenda with rows that may be ticked off, and supplies the dialog that adds an
 * item. Both work on the same `OpenMeeting`: its `controls` decide what is offered, and its
 * `getMeeting` reloads the details after a change, so the list shows what the server holds. The
 * dialog comes from a hook of its own, whose caller has to draw `dialog`; the tab itself just
 * calls `onAdd`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { useUser } from '@/session/useUser';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { orText } from '@/ui/format/fallbacks';
import { Held } from '@/ui/frame/Held';
import { Icon } from '@/ui/Icon';
import { Dialog } from '@/ui/layers/Dialog';
import { COLORS } from '@/ui/theme';
import { AgendaWords, DoneMark, useAgendaTick } from '../agenda';
import { CreateAndEditMeetingAgenda } from '../operations';
import { isCompleted, partsOf, type MeetingAgendaRecord } from '../records';
import type { OpenMeeting } from './useMeeting';

const PURPOSE =
  'A meeting agenda is a roadmap for a focused and productive discussion, providing structure and direction to participants.';

export function AgendaTab({ of, onAdd }: { of: OpenMeeting; onAdd: () => void }) {
  const { meeting, agendaList } = partsOf(of.details);
  return (
    <CustomFlatList
      data={agendaList}
      RenderItems={({ item }) => <AgendaRow of={of} item={item} />}
      headerComponent={
        <View style={styles.head}>
          <BlockHead title={orText(meeting.meetingName)} hint={PURPOSE} />
        </View>
      }
      footerComponent={
        of.controls.addAgenda ? (
          <View style={styles.add}>
            <TextLink text="Add Agenda" icon="add" onPress={onAdd} />
          </View>
        ) : null
      }
      contentContainerStyle={styles.list}
    />
  );
}

function AgendaRow({ of, item }: { of: OpenMeeting; item: MeetingAgendaRecord }) {
  // Called before the early return, because hooks must run in the same order on each draw.
  const { run: handleAgenda } = useAgendaTick(item, of.getMeeting);
  const isDone = isCompleted(item.agendaStatus);
  // Either reason suffices: an item not yet approved, or a user who may not tick. The row then has
  // no checkbox role and takes no press.
  if (!item.isApproved || !of.controls.tickAgenda) {
    return (
      <View style={styles.row}>
        <Icon name="radio-button-unchecked" size={22} color={COLORS.offDay} />
        <AgendaWords item={item} />
      </View>
    );
  }
  // Nothing is flipped here at the tap: the mark follows `agendaStatus`, and so changes when the
  // reloaded meeting arrives.
  return (
    <Box
      role="checkbox"
      aria-label={orText(item.agendaName)}
      aria-checked={isDone}
      onPress={handleAgenda}
      style={styles.row}
    >
      <DoneMark isDone={isDone} />
      <AgendaWords item={item} />
    </Box>
  );
}

/** The dialog "Add a agenda". What is typed there lasts until it is saved or the screen is left. */
export function useNewAgenda({ meetingId, roles, getMeeting }: OpenMeeting) {
  const user = useUser();
  const [isOpen, setIsOpen] = useState(false);
  const { control, handleSubmit, reset } = useForm({ defaultValues: { newAddedAgenda: '' } });
  // Runs on each focus, so text abandoned by leaving the screen is gone on return, while merely
  // closing the dialog keeps it.
  useFocusEffect(useCallback(() => reset(), [reset]));

  // Sends a list of one, with id 0 for an item that does not exist yet. `isApproved` is true for
  // the creator; another attendee's item starts unapproved, and `AgendaRow` shows it without a
  // checkbox.
  const { run: handleAddNewAgenda, busy } = useAction({
    call: (agendaName: string) =>
      CreateAndEditMeetingAgenda([
        {
          agendaId: 0,
          agendaName,
          meetingId,
          isActive: true,
          employeeName: user.strDisplayName,
          createdBy: user.intEmployeeId,
          isApproved: roles.isCreator,
        },
      ]),
    says: { done: 'Successful' },
    reload: getMeeting,
    // Reached on success; after a failure the dialog stays open with its text, ready for another
    // Save.
    after() {
      reset();
      setIsOpen(false);
    },
  });
  // `handleSubmit` returns a function, hence the second call. The `required` rule stops an empty
  // name before anything is sent.
  const save = () => handleSubmit(({ newAddedAgenda }) => handleAddNewAgenda(newAddedAgenda))();

  // Save is marked `stays`, as `after` closes the dialog once the item is stored; meanwhile `busy`
  // holds the field and disables Save.
  const dialog = (
    <Dialog
      open={isOpen}
      onClose={() => setIsOpen(false)}
      title="Add a agenda"
      busy={busy}
      buttons={[{ text: 'Cancel' }, { text: 'Save', onPress: save, disabled: busy, stays: true }]}
    >
      <Held isHeld={busy}>
        <CustomInputNew
          name="newAddedAgenda"
          label="Agenda Name"
          control={control}
          rules={{ required: true }}
          inputMainStyle={styles.field}
        />
      </Held>
    </Dialog>
  );
  return { open: () => setIsOpen(true), dialog };
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 100 },
  head: { paddingTop: 16, paddingBottom: 6 },
  row: {
    flexDirection: 'row',
    gap: 12,
    paddingVertical: 14,
    borderBottomWidth: 1,
    borderColor: COLORS.iconGrayBackground,
  },
  add: { alignSelf: 'flex-start', paddingVertical: 16 },
  field: { marginTop: 8 },
});
