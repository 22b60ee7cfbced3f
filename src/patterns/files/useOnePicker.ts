import { useRef } from 'react';

/** A double press opens one picker: while that is open, a further one answers nothing. */
export function useOnePicker() {
  const isOpen = useRef(false);
  return async <Picked>(open: () => Promise<Picked | undefined>) => {
    if (isOpen.current) return undefined;
    isOpen.current = true;
    try {
      return await open();
    } finally {
      isOpen.current = false;
    }
  };
}
