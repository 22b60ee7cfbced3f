import { useRef, useState } from 'react';
import { withNews } from '@/patterns/forms/showNews';
import { FileCards } from '@/patterns/files/FileCards';
import {
  uploadProcurementFile,
  type ProcurementFileRecord,
} from '@/patterns/files/procurementStore';
import { useUploadsTo, type Upload } from '@/patterns/files/useUploads';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';

type Files = readonly ProcurementFileRecord[];

/** The files of a document that is being made: to be drawn by `NewFiles`, or `FileCards`. */
export function useNewFiles(initial: Files = [], upload?: Upload) {
  const [files, setFiles] = useState(initial);
  // A send that has waited for an upload reads the list before the screen is drawn again.
  const held = useRef(initial);
  function keep(next: Files) {
    held.current = next;
    setFiles(next);
  }
  const saved = useRef(initial);
  useAsksToLeave(() => held.current.some((file) => !saved.current.includes(file)));
  const uploads = useUploadsTo(uploadProcurementFile);
  const clearings = useRef(0);

  function add() {
    const before = clearings.current;
    // A file that arrives after the list was cleared belongs to what stood there before.
    const hold = (file: ProcurementFileRecord) =>
      clearings.current === before && keep([...held.current, file]);
    void uploads.add(hold, upload);
  }

  function clear() {
    clearings.current += 1;
    keep([]);
  }

  return {
    files,
    add,
    remove: ({ id }: ProcurementFileRecord) => keep(held.current.filter((file) => file.id !== id)),
    clear,
    /** The document has other files by now. What was added or removed here stays so. */
    showNews(stored: Files) {
      keep(withNews(held.current, saved.current, stored, ({ id }) => id));
      saved.current = stored;
    },
    /** For a screen that stays open once they are saved. */
    markSaved: () => void (saved.current = held.current),
    /** The list once no upload is on its way any more. */
    async settled() {
      await uploads.settled();
      return held.current;
    },
  };
}

type Props = { title?: string; of: ReturnType<typeof useNewFiles> };

/** A heading with "+  Add", which asks first, and a card for each file. */
export const NewFiles = ({ title, of: { files, add, remove } }: Props) => (
  <FileCards asks title={title} files={files} onAdd={add} onRemove={remove} />
);
