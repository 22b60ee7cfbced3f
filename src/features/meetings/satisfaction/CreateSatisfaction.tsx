/*
 * Takes one rating with a message from a user, and shows the summary of the ratings instead once
 * the user has rated or if the user created the meeting. `useFeedback` owns the form, the load and
 * the submission, and `CreateSatisfaction` gets them as a prop, so the caller of the hook decides
 * how long they live. A submission reloads the summary, and the user's own row in the new answer
 * is what turns the form into the summary.
 */
import { useRef } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { ScrollView, StyleSheet, View } from 'react-native';
import { asList, asRecord } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverText } from '@/patterns/acting/words';
import { useLoad } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { amountOf } from '@/ui/format/fallbacks';
import { Held } from '@/ui/frame/Held';
import { COLORS } from '@/ui/theme';
import { createMeetingSatisfaction, getSatifaction } from '../operations';
import type {
  MeetingDetailsRecord,
  MeetingSatisfactionRow,
  MeetingSatisfactionSummary,
} from '../records';
import { meetingRoles } from '../roles';
import { StarChoice } from './Stars';
import { Summary } from './Summary';

const AWAITING =
  'Awaiting your response. Your response is very important, as it will help us move forward with the necessary actions and make informed decisions.';
const ONLY_ONCE =
  'You can give feedback only once Click the send feedback button for this meeting and it cannot be edited.';

/**
 * Anything but a list in the answer becomes an empty list, so the rows can be searched and drawn
 * without further checks.
 */
const rowsOf = (summary?: MeetingSatisfactionSummary) =>
  asList<MeetingSatisfactionRow>(summary?.satisfaction);

/**
 * A missing row, a missing level and a level of 0 all count as not rated.
 */
const isRated = (row?: MeetingSatisfactionRow) => amountOf(row?.satisfactoryLevel) > 0;

/** What the tab holds. It outlasts a look at another one: what is typed, and a rating on its way. */
export function useFeedback(meetingDetails: MeetingDetailsRecord | undefined, isShown: boolean) {
  // Stays undefined until the details have arrived, which keeps the load below from asking for a
  // meeting without an id.
  const meetingId = meetingDetails?.meeting?.meetingId;
  const { intEmployeeId: me } = useUser();
  const form = useForm({ defaultValues: { rating: 0, respose: '' } });
  // Outlives a failed load, after which the form is back.
  const hasRated = useRef(false);
  const isOwn = ({ attendeeId }: MeetingSatisfactionRow) => attendeeId === me;

  const { data: summary, reload } = useLoad(
    async () => {
      const loaded = asRecord<MeetingSatisfactionSummary>(await getSatifaction(meetingId, me));
      // Looks at every own row, and `||=` can only raise the flag: a later answer without a rated
      // row does not lower it. Being a ref, it is read at the moment of submitting and draws
      // nothing by itself.
      hasRated.current ||= rowsOf(loaded).filter(isOwn).some(isRated);
      return loaded;
    },
    { again: [meetingId], enabled: isShown && meetingId !== undefined },
  );

  const onSubmit = useAction({
    // A returned text stops the submission and is shown; undefined lets it through. The earlier
    // rating is checked first, so a user who has rated is told so even without having chosen a
    // star.
    refuse({ rating }: { rating: number; respose: string }) {
      if (hasRated.current) return 'You have feedbacked once.';
      return rating === 0 ? 'Please give rating' : undefined;
    },
    call: ({ rating, respose }) => createMeetingSatisfaction(meetingId, me, rating, respose),
    reload,
    isRepeatable: true, // the server takes one rating
    says: { done: serverText, otherwise: 'Try again.' },
  });

  const rows = rowsOf(summary);
  // Only the first own row counts here, unlike in `hasRated`. Own rows with levels 0 and 4
  // therefore leave the form open, but sending it is refused. The creator gets the summary without
  // any row.
  const isOver = meetingRoles(meetingDetails, me).isCreator || isRated(rows.find(isOwn));
  return { form, onSubmit, summary, rows, isOver };
}

/** The form until the user has rated, and then the summary, which is all that the creator sees. */
export function CreateSatisfaction({ feedback }: { feedback: ReturnType<typeof useFeedback> }) {
  const { form, onSubmit, summary, rows, isOver } = feedback;
  const { control, getValues, setValue } = form;
  // Only the rating is watched, because the stars are drawn from it; the message is read by
  // `getValues` at the press. The hook has to stay above the early return, since React needs the
  // same hooks at each render.
  const rating = useWatch({ control, name: 'rating' });
  const manageRating = (stars: number) => setValue('rating', stars);
  if (isOver) return <Summary summary={summary} rows={rows} />;

  // With "handled", a press on a star or the button counts while the keyboard is open, instead of
  // merely closing it.
  return (
    <ScrollView keyboardShouldPersistTaps="handled">
      <Held isHeld={onSubmit.busy} style={styles.page}>
        <CustomTextNew text="Give Feedback" role="heading" txtStyle={styles.heading} />
        <CustomTextNew text={AWAITING} subTxt lineHight={20} />
        <CustomTextNew text="Please rate this meeting" txtStyle={styles.question} />
        <View style={styles.stars}>
          <StarChoice level={rating} onChoose={manageRating} />
        </View>
        <CustomTextNew text="How can improve our meeting?" txtStyle={styles.question} />
        <CustomInputNew
          control={control}
          name="respose"
          label="Response"
          placeholder="Response"
          multiline
        />
        <CustomButtonNew
          btnText="Send Feedback"
          onBtnPress={() => onSubmit.run(getValues())}
          btnstyle={styles.send}
        />
        <CustomTextNew text={ONLY_ONCE} subTxt txtSize={13} lineHight={19} txtAlign="center" />
      </Held>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { gap: 6, padding: 16, paddingBottom: 32 },
  heading: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  question: { paddingTop: 14, color: COLORS.textNewBold, fontSize: 15, fontWeight: '500' },
  stars: { marginLeft: -6 },
  send: { marginTop: 20, marginBottom: 6 },
});
