import { Dialog } from './layers/Dialog';

type Props = {
  isModalShow: boolean;
  setIsModalShow: (shown: boolean) => void;
  modalText?: string;
  /** The dialog closes at once, without waiting for this to end. */
  onPressCallApi?: () => unknown;
  /** The word on the confirming button. */
  deleteText?: string;
  isDisabled?: boolean;
};

/** Asks before something final is done. */
export function CustomModalNew({
  isModalShow,
  setIsModalShow,
  modalText,
  onPressCallApi,
  deleteText = 'Confirm',
  isDisabled,
}: Props) {
  return (
    <Dialog
      open={isModalShow}
      onClose={() => setIsModalShow(false)}
      title="Confirmation"
      text={modalText}
      buttons={[
        { text: 'CANCEL' },
        { text: deleteText.toLocaleUpperCase(), onPress: onPressCallApi, disabled: isDisabled },
      ]}
    />
  );
}
