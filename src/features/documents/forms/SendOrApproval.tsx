/*
 * Sends a stored document to picked colleagues, with an optional note. One form serves all three
 * modes: the title it is opened with is its heading and also decides whether the request asks for
 * approval. Recipients live in the form's state and the note in its form values; both are read
 * when the request is built. The button waits until someone is picked and the search text is empty
 * again.
 */
import { useState } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { MAY_HAVE_ARRIVED, serverWords } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { dateOr } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Rule } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { sendOrApproveDoucument } from '../operations';
import { DocumentHead, HeadLine } from '../parts';
import type { DocumentInboxRow } from '../records';
import { ChipsPage, PeopleChips, Unpressed, useColleagueSearch } from './PeopleChips';

/**
 * Just 'Approve Request' changes what is sent; 'Send' and 'Forward' make the same request under
 * different headings.
 */
export type SendMode = 'Send' | 'Approve Request' | 'Forward';
type Params = { item: DocumentInboxRow; title: SendMode; popFrom?: number };

export function SendOrApproval({ route }: ScreenProps<Params>) {
  const { item, title = 'Send', popFrom } = route.params;
  // The check stands outside `SendForm`, so that its hooks and its request can count on an item.
  return item ? (
    <SendForm {...{ item, title, popFrom }} />
  ) : (
    <NoRecord title={title} leaves="cross" />
  );
}

/**
 * A missing `popFrom` is passed on as undefined, and the default of 1 takes effect here.
 */
function SendForm({ item, title, popFrom = 1 }: Params) {
  const user = useUser();
  const search = useColleagueSearch();
  const [recipients, setRecipients] = useState<EmployeeContactRow[]>([]);
  // Folding the note away removes the input but not the text, which stays in the form's values and
  // is sent.
  const [isNoteOpen, setIsNoteOpen] = useState(false);
  const form = useForm({ defaultValues: { senderNote: '' } });
  // Watched so that the folded text is drawn again when it changes; the request reads the value
  // for itself.
  const note = useWatch({ control: form.control, name: 'senderNote' });

  // A name that is typed but not chosen would get nothing.
  const waits = recipients.length === 0 || search.isSearching;

  // Each recipient becomes an entry of its own with the user as sender, so three chips give three
  // entries in one request. The owner remains the document's, even when someone else forwards it.
  const send = useAction({
    call: () =>
      sendOrApproveDoucument({
        strNote: form.getValues('senderNote'),
        isForApproval: title === 'Approve Request',
        intDocumentId: item.intDocumentId,
        intOwnerId: item.intOwnerId,
        strOwnerName: item.strOwnerName,
        sendWithList: recipients.map(({ EmployeeId, EmployeeName }) => ({
          intAutoId: 0,
          intSenderId: user.intEmployeeId,
          strSenderName: user.strDisplayName,
          intReceiverId: EmployeeId,
          strReceiverName: EmployeeName,
        })),
      }),
    // What asks for approval has a status in the sender's own list.
    says: title === 'Approve Request' ? serverWords : { ...serverWords, none: MAY_HAVE_ARRIVED },
    back: popFrom,
  });

  // During a search the note's switch and its folded text give their room to the matches, but an
  // input that is already open stays. Removal compares positions: of two chips for one colleague,
  // just the tapped one goes.
  return (
    <ChipsPage title={title} isHeld={send.busy}>
      <Unpressed>
        <DocumentHead title={item.strDocumentTitle} lines={2}>
          <HeadLine text={item.strDocCategoryName} />
          <HeadLine text={`Create Date: ${dateOr(item.insertDate || item.dteSharedDate)}`} />
        </DocumentHead>
      </Unpressed>
      <Rule />
      <PeopleChips
        caption="Send to (select users)"
        search={search}
        people={recipients}
        onPick={(person) => setRecipients([...recipients, person])}
        onRemove={(gone) => setRecipients(recipients.filter((_, at) => at !== gone))}
      />
      {!search.isSearching && (
        <Box
          aria-expanded={isNoteOpen}
          hitSlop={10}
          onPress={() => setIsNoteOpen(!isNoteOpen)}
          style={styles.noteSwitch}
        >
          {!isNoteOpen && <Icon name="add-circle-outline" size={22} color={COLORS.primary} />}
          <CustomTextNew text={isNoteOpen ? 'Note' : 'Add Note'} txtWeight="600" lineHight={24} />
        </Box>
      )}
      {isNoteOpen && <CustomInputNew control={form.control} name="senderNote" label="Write Here" />}
      {!isNoteOpen && !search.isSearching && note !== '' && (
        <Unpressed>
          <CustomTextNew text={note} numberOfLines={3} txtStyle={styles.folded} />
        </Unpressed>
      )}
      <CustomButtonNew
        btnText="SEND"
        disabled={waits}
        onBtnPress={send.run}
        btnstyle={[styles.send, waits && styles.idle]}
      />
    </ChipsPage>
  );
}

/**
 * `idle` goes with `disabled`: both follow `waits`, so the button looks inactive exactly when it
 * is.
 */
const styles = StyleSheet.create({
  /** It is sent all the same. */
  folded: { marginTop: -8, color: COLORS.textNewColor },
  noteSwitch: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 6 },
  send: { paddingVertical: 12 },
  idle: { backgroundColor: COLORS.secondary },
});
