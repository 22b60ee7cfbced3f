import { useWatch, type Control } from 'react-hook-form';
import { CustomTextNew } from '../CustomTextNew';
import { GuardedInput, type Guard } from '../fields/GuardedInput';
import { Dialog, type DialogButton } from './Dialog';

type Props = {
  open: boolean;
  onClose: () => void;
  title: string;
  text: string;
  /** The screen holds the reason, so that it outlasts "Cancel". */
  control: Control<{ reason: string }>;
  save: Omit<DialogButton, 'text'>;
};

const LONGEST = 100;
const tooLong: Guard = (text) => (text.length > LONGEST ? { field: 'kept' } : undefined);

/** Asks why something is declined, in a few counted characters. */
export function ReasonDialog({ control, save, ...dialog }: Props) {
  const { length } = useWatch({ control, name: 'reason' });
  return (
    <Dialog {...dialog} insists buttons={[{ text: 'Cancel' }, { text: 'Save', ...save }]}>
      <GuardedInput
        name="reason"
        control={control}
        placeholder="Reason"
        multiline
        refuse={tooLong}
      />
      <CustomTextNew
        text={`Character Limit ${length}/${LONGEST}`}
        subTxt
        txtSize={12}
        txtAlign="right"
        padTop={6}
      />
    </Dialog>
  );
}
