import { useImperativeHandle, useState, type Ref } from 'react';
import { Sheet, type SheetProps } from './Sheet';
import { SIZES } from './theme';

export type SheetHandle = { open: () => void; close: () => void };

type Props = Partial<Omit<SheetProps, 'open'>> & {
  refRBSheet: Ref<SheetHandle>;
  sheetHeight?: number;
};

/** A `Sheet` that the screen opens and closes through a handle, in place of a flag. */
export function CustomBottomSheetNew({ refRBSheet, sheetHeight, onClose, ...others }: Props) {
  const [open, setOpen] = useState(false);

  function close() {
    setOpen(false);
    if (open) onClose?.();
  }
  useImperativeHandle(refRBSheet, () => ({ open: () => setOpen(true), close }));

  const share = sheetHeight === undefined ? undefined : sheetHeight / SIZES.height;
  return <Sheet open={open} onClose={close} share={share} {...others} />;
}
