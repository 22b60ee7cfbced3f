import { asList } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { MediaFile } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';

/** A file in the tenant's store. Its id is sent with the record that it belongs to. */
export type UploadedFileRecord = { globalFileUrlId: number; fileName?: string | null };

/** Said wherever a picked file has not reached its store, unless a screen has words of its own. */
export const NOT_UPLOADED = 'The file was not uploaded. Try again.';

/** Under what the server files an upload: each kind of record has its own pair. */
export type FileTag = { tableReferrence: string; documentTypeId: number };

/** Nearly always the user, also for a file that belongs to somebody else's record. */
export type Creator = Pick<UserInfo, 'intAccountId' | 'intBusinessUnitId' | 'intEmployeeId'>;

/** For somebody who is not the signed-in user. Everybody else wants `uploadFile`. */
export const uploadOperation = operation<[user: Creator, tag: FileTag, file: MediaFile], unknown>({
  post: apiEndpoints.UploadFile,
  query: (user, { tableReferrence, documentTypeId }) => ({
    accountId: user.intAccountId,
    tableReferrence,
    documentTypeId,
    businessUnitId: user.intBusinessUnitId,
    createdBy: user.intEmployeeId,
  }),
  file: (_user, _tag, file) => file,
});

/** Answers nothing unless the server has named the stored file's id. */
export const uploadFile = async (...input: Parameters<typeof uploadOperation>) =>
  fileIn(await uploadOperation(...input));

/** The stored file that an upload's answer names, if it does. */
export function fileIn(answer: unknown) {
  const [first] = asList<UploadedFileRecord>(answer);
  return storedFile(first?.globalFileUrlId, first?.fileName);
}

/** The file of this id. The servers write "none" as 0, as the empty text, or not at all. */
export function storedFile(id: unknown, fileName?: string | null): UploadedFileRecord | undefined {
  const globalFileUrlId = Number(id);
  return globalFileUrlId > 0 ? { globalFileUrlId, fileName } : undefined;
}
