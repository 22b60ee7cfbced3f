/*
 * Shows the facts of one application, a line for its file, and the ways to change or withdraw it.
 * Both ways are offered only while `isPending` accepts the row's status. A withdrawal runs through
 * `useAction`, which asks, sends, says the server's words and closes the screen.
 */
import { useState } from 'react';
import type { FieldValues } from 'react-hook-form';
import type { Fact } from '@/ui/Facts';
import { useAction } from '../acting/useAction';
import { serverWords } from '../acting/words';
import { RecordDetails } from '../details/RecordDetails';
import { PictureView } from '../files/PictureView';
import { useIsOutOfReach } from '../loading/outOfReach';
import { bodyOf, type ApplicationProps } from './kind';
import { isPending } from './rules';

/** One application as the list held it. It asks the server nothing. */
export function ApplicationDetails<Row, Values extends FieldValues>({
  kind,
  filing,
  to,
}: ApplicationProps<Row, Values>) {
  const { title, leaves, facts, fileOf, withdraw } = kind.details;
  const { row, edition } = filing;
  const [showsFile, setShowsFile] = useState(false);
  // Called for a kind without `withdraw` too, since a hook has to run on every render; `remove`
  // below is then undefined.
  const withdrawal = useAction({
    // `decides` and not `changes`: without an answer the withdrawal may have gone through, so the
    // screen closes then as well.
    decides: () => [row],
    ask: withdraw && { text: withdraw.ask, word: 'Confirm' },
    refuse: () => withdraw?.refuse?.(row),
    call: async () => withdraw && kind.send(bodyOf(withdraw.bodies, filing)),
    says: serverWords,
    back: 1,
  });

  const fileId = fileOf?.(row);
  const file: Fact = {
    icon: 'file-present',
    label: 'File',
    value: 'Document',
    when: Boolean(fileId),
    onPress: () => setShowsFile(true),
  };
  const isOutOfReach = useIsOutOfReach(row);
  const mayChange = isPending(kind.statusOf(row));
  return (
    <RecordDetails
      title={title}
      leaves={leaves}
      facts={[...facts(row, edition), file]}
      // A change without an answer may be done: these are then the old values.
      edit={mayChange && !isOutOfReach ? to('form', row) : undefined}
      remove={mayChange && withdraw ? withdrawal : undefined}
    >
      <PictureView fileId={fileId} open={showsFile} onClose={() => setShowsFile(false)} />
    </RecordDetails>
  );
}
