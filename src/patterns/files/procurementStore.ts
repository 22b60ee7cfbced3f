import { asList, asText } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { MediaFile } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import { orText } from '@/ui/format/fallbacks';

/** A file in the e-procurement store. Its id is its stored name, ending included. */
export type ProcurementFileRecord = { id: string; fileName?: string | null };

const upload = operation<[file: MediaFile], unknown>({
  post: apiEndpoints.GRNFileUpload,
  file: (file) => file,
  failed: 'nothing',
});

/** Answers nothing unless the server has named the stored file's id. */
export async function uploadProcurementFile(
  file: MediaFile,
): Promise<ProcurementFileRecord | undefined> {
  const [first] = asList<Partial<ProcurementFileRecord>>(await upload(file));
  const id = asText(orText(first?.id)); // a store may number its files
  return id ? { id, fileName: asText(first?.fileName) } : undefined;
}

export const isPdf = (name: string) => /\.pdf$/i.test(name);
