/*
 * Adds photos to a receipt and saves them together with those it already has. The receipt from the
 * route supplies the id and the grid of previous photos, but not the set that is sent: saving
 * waits for the new files, reads the receipt again and builds the body from that answer. Ids added
 * while the screen is open are remembered across saves.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { asRecord } from '@/network/answers';
import { NOT_ANSWERED } from '@/patterns/acting/still';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { NoRecord } from '@/patterns/details/NoRecord';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { pickPicture } from '@/platform/pickPicture';
import { BlockHead } from '@/ui/blocks';
import { FileGrid } from '../../common/files/FileTiles';
import { NewFiles, useNewFiles } from '../../common/files/NewFiles';
import { createInventoryDocumentAttachment, getGRNDetails } from '../operations';
import type { InventoryTransactionDetails } from '../records';
import { attachmentBody, judgeSaved, photoCaption } from './attachments';

const TITLE = 'Attachment (Add/Delete)';

type Params = { invtrnsDetails: InventoryTransactionDetails };

/** Adds photos to a receipt. It stays open once they are saved. */
export function ReceivedPOAttachmentEditDelete({ route }: ScreenProps<Params>) {
  const { invtrnsDetails: receipt } = route.params;
  // The hooks of `Photos` run only for a receipt with a header, since the save takes the receipt's
  // id from there.
  return receipt?.header ? <Photos receipt={receipt} /> : <NoRecord title={TITLE} />;
}

const fromGallery = { from: () => pickPicture('photos') };

function Photos({ receipt }: { receipt: InventoryTransactionDetails }) {
  const photos = useNewFiles([], fromGallery);
  // Say A is added here and B is stored: the first save sends A and B. If A is then taken back,
  // the fresh receipt still lists it, and only this set keeps it out, so that B alone is sent.
  const ofThisVisit = useRef(new Set<string>());
  const save = useAction({
    changes: () => [receipt],
    async call() {
      const added = await photos.settled();
      // Noted before anything is sent, so a photo counts as added here even if the save fails or
      // its answer is lost.
      added.forEach(({ id }) => ofThisVisit.current.add(id));
      // Colleagues may have added photos since the receipt was opened: they would be deleted.
      const answer = await getGRNDetails(receipt.header?.inventoryTransactionId);
      const stored = asRecord<InventoryTransactionDetails>(answer);
      // Without the stored list the body would hold the new photos alone and drop the rest.
      // Throwing here stops before the write, so the user can be told that nothing was sent.
      if (!stored?.header) throw new NotSent(NOT_ANSWERED);
      return createInventoryDocumentAttachment(attachmentBody(stored, added, ofThisVisit.current));
    },
    as: judgeSaved,
    isRepeatable: true,
    says: { done: 'Attachment added successfully.', otherwise: 'Something went wrong!' },
    after: photos.markSaved,
  });
  return (
    <Page
      title={TITLE}
      isHeld={save.busy}
      isFloatBottomButton={!save.busy}
      btnText="Save"
      singleFloatBtmBtnPress={() => save.run()}
    >
      <View style={styles.page}>
        <NewFiles of={photos} />
        <BlockHead title="Previous Attachment" />
        <FileGrid files={receipt.attachmentList ?? []} captionOf={photoCaption} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ page: { gap: 16, padding: 16 } });
