import { useRef } from 'react';
import type { FieldValues } from 'react-hook-form';
import type { SheetHandle } from '@/ui/CustomBottomSheetNew';
import type { ApplicationKind, Filing } from './kind';

/** The info button of the app bar and its sheet, for a kind that has them. */
export function useInfo<Row, Values extends FieldValues>(
  { Info }: ApplicationKind<Row, Values>,
  filing: Filing<Row>,
) {
  const handle = useRef<SheetHandle>(null);
  return {
    bar: Info && { infoIconPress: () => handle.current?.open() },
    sheet: Info && <Info {...filing} handle={handle} />,
  };
}
