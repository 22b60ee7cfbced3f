import { asList, asText } from '@/network/answers';
import { orText } from '@/ui/format/fallbacks';

/** A document's file, by the id under which the e-procurement store has it. */
export type StoredFile = { attachmentId?: string };

/** The ids of these files. A row without one leads nowhere; a store may number its files. */
export const storedIds = (files: readonly StoredFile[] | undefined) =>
  asList<StoredFile>(files).flatMap((file) => asText(orText(file.attachmentId)) ?? []);

/** The same files, for a form that begins with them. */
export const storedFiles = (files: readonly StoredFile[] | undefined) =>
  storedIds(files).map((id) => ({ id, fileName: id }));
