import { useState } from 'react';
import { useOneAtATime } from '../acting/useOneAtATime';
import { useLatest } from '../useLatest';
import { UploadSheet, type UploadOption } from './UploadSheet';

type Rules<Picked> = Record<UploadOption, () => Promise<Picked | undefined>> & {
  upload: (picked: Picked, from: UploadOption) => unknown;
  /** The sheet closes even when this picker comes back with nothing. */
  closesAfter?: UploadOption;
};

/**
 * Camera or file, then the upload. The sheet closes once something is picked; after a cancelled
 * pick it is still there. The screen has to draw `sheet`.
 */
export function useUploadSheet<Picked>(rules: Rules<Picked>) {
  const now = useLatest(rules);
  const [isOpen, setIsOpen] = useState(false);
  const picking = useOneAtATime();

  const choose = (option: UploadOption) =>
    picking(async () => {
      const picked = await now.current[option]();
      if (picked !== undefined || now.current.closesAfter === option) setIsOpen(false);
      if (picked !== undefined) now.current.upload(picked, option);
    });

  const sheet = (
    <UploadSheet
      open={isOpen}
      onClose={() => setIsOpen(false)}
      onChoose={(option) => void choose(option)}
    />
  );
  return { open: () => setIsOpen(true), sheet };
}
