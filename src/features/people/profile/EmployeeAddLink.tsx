/*
 * Lets the signed-in user save a link made of a picked title and an address. The titles load from
 * getSocialMediaDDL, and the label of the picked one goes with the address to createSwitchLink.
 * The raw answer passes through outcomeOf before useAction turns it into words, and the page is
 * held while a save runs.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { asText, isRecord } from '@/network/answers';
import { judge, type Outcome } from '@/network/judge';
import { useAction } from '@/patterns/acting/useAction';
import { MAY_HAVE_ARRIVED, serverWords } from '@/patterns/acting/words';
import { Fields } from '@/patterns/forms/Fields';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import type { DropDownOption } from '@/ui/fields/options';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { createSwitchLink, getSocialMediaDDL } from './operations';

/**
 * The title is null until one is picked, whereas the address starts as an empty string so that its
 * input has a value from the first render.
 */
type Values = { title: DropDownOption | null; address: string };

/** A refusal that spells its status with a capital spells its words so, too. */
const outcomeOf = (answer: unknown): Outcome =>
  isRecord(answer) && answer.StatusCode === 500
    ? { is: 'refused', text: asText(answer.Message) }
    : judge(answer);

export function EmployeeAddLink() {
  const { intEmployeeId } = useUser();
  const form = useForm<Values>({ defaultValues: { title: null, address: '' } });
  // Unlike most pick lists, this one does not call itself empty after a failure.
  const titles = useLoad(async () => rowsOf(await getSocialMediaDDL()));
  // The label is sent as it stands because createSwitchLink compares it with 'SwitchBoard' to
  // choose the remarks.
  const save = useAction<[Values]>({
    call: ({ title, address }) => createSwitchLink(intEmployeeId, title?.label ?? '', address),
    as: outcomeOf,
    // No list shows one's own links.
    says: { ...serverWords, none: MAY_HAVE_ARRIVED },
    // This runs on success only: a refusal keeps both values, so a second press on Save sends the
    // same link again.
    after: () => form.reset(),
    back: 1,
  });

  return (
    <Page
      title="Add Link"
      pinned={<LoadingContainer isLoading={save.busy} size="large" />}
      isKeyboardAware
      isHeld={save.busy}
      isFloatBottomButton
      btnText="Save"
      singleFloatBtmBtnPress={() => void form.handleSubmit((values) => save.run(values))()}
    >
      <Card style={styles.card}>
        <Fields
          form={form}
          fields={[
            { as: 'choice', name: 'title', label: 'Title', from: titles, required: true },
            { as: 'lines', name: 'address', label: 'Link', required: true },
          ]}
        />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: 16, marginTop: 16, paddingBottom: 24 },
});
