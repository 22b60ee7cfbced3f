/*
 * Joins one field of the caller's form to a dialog that counts its characters. "Cancel" has no
 * handler and just closes, while `save` decides what the other button does. Holding affects the
 * field alone, not the buttons.
 */
import { useWatch, type Control, type FieldValues, type Path } from 'react-hook-form';
import { CustomTextNew } from '../CustomTextNew';
import { CustomInputNew } from '../fields/CustomInputNew';
import type { Guard } from '../fields/figures';
import { Held } from '../frame/Held';
import { Dialog, type DialogButton } from './Dialog';

type Props<Form extends FieldValues> = {
  open: boolean;
  onClose: () => void;
  title: string;
  text: string;
  /** The screen holds the reason, so that it outlasts "Cancel". */
  control: Control<Form>;
  name: Path<Form>;
  /**
   * May also bring `disabled`, or `stays` to keep the dialog open until the screen closes it.
   */
  save: Omit<DialogButton, 'text'>;
  /** A reason is on its way. */
  isHeld: boolean;
};

const LONGEST = 100;
/**
 * Lets 100 characters pass and objects from 101 on.
 */
const tooLong: Guard = (text) => (text.length > LONGEST ? { field: 'kept' } : undefined);

/** Asks why something is declined, in a few counted characters. */
export function ReasonDialog<Form extends FieldValues>({
  control,
  name,
  save,
  isHeld,
  ...dialog
}: Props<Form>) {
  // Reading `length` needs a string from the first render, so the form must have a default for
  // this field.
  const { length }: string = useWatch({ control, name });
  return (
    <Dialog {...dialog} insists buttons={[{ text: 'Cancel' }, { text: 'Save', ...save }]}>
      <Held isHeld={isHeld}>
        <CustomInputNew
          name={name}
          control={control}
          placeholder="Reason"
          multiline
          refuse={tooLong}
        />
      </Held>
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
