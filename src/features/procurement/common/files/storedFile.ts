import { asList, asText } from '@/network/answers';

/** A document's file, by the id under which the e-procurement store has it. */
export type StoredFile = { attachmentId?: string };

/** The ids of these files. A row without one leads nowhere. */
export const storedIds = (files: readonly StoredFile[] | undefined) =>
  asList<StoredFile>(files).flatMap((file) => asText(file.attachmentId) ?? []);
