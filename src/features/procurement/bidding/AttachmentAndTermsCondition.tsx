/*
 * Collects the attachments and the terms text for a foreign bid on a screen of its own, apart from
 * the bid's main form. Files and text start as copies from the shared draft's rows and are edited
 * here. Pressing "Add" waits for the files, writes both values into the draft in one change and
 * goes back one screen.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { Page } from '@/patterns/Page';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { furtherScreen, type ForeignBidDraft } from '../common/bids/foreignDraft';
import { NewFiles, useNewFiles } from '../common/files/NewFiles';

/**
 * FilesAndTerms can be used above its own declaration because function declarations are hoisted;
 * as a const arrow function it would fail here when the module loads.
 */
export const AttachmentAndTermsCondition = furtherScreen('Add Info', FilesAndTerms);

/** Begins with what the bid has so far. Only "Add" hands anything back to it. */
function FilesAndTerms({ title, draft }: { title: string; draft: ForeignBidDraft }) {
  const given = draft.rows();
  const files = useNewFiles(given.attachments);
  const form = useForm({ defaultValues: { terms: given.terms } });

  const onSubmitAttachment = useAction({
    async call() {
      // If this wait fails, the draft is not touched.
      const attachments = await files.settled();
      draft.change(() => ({ attachments, terms: form.getValues('terms') }));
    },
    as: () => ({ is: 'done' }),
    says: {},
    back: 1,
  });

  return (
    <Page
      title={title}
      isKeyboardAware
      isHeld={onSubmitAttachment.busy}
      isFloatBottomButton
      btnText="Add"
      singleFloatBtmBtnLoading={onSubmitAttachment.busy}
      singleFloatBtmBtnPress={onSubmitAttachment.run}
    >
      <View style={styles.block}>
        <NewFiles title="Attachment for Supplier" of={files} />
      </View>
      <Band />
      <View style={styles.block}>
        <BlockHead title="Add Terms and Condition for Bidding" />
        <CustomInputNew
          name="terms"
          control={form.control}
          label="Terms and Condition"
          placeholder="Write Something"
          multiline
        />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ block: { gap: 16, padding: 16 } });
