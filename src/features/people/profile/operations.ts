/*
 * Declares the requests behind the own profile: uploading a photo, listing link titles and saving
 * a link. Each maps its arguments to a query, a file or a body, and `operation` makes the callable
 * function from that.
 */
import type { Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { MediaFile } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { UploadedFileRecord } from '@/patterns/files/uploadFile';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';

export const uploadProfileImages = operation<
  [user: UserInfo, image: MediaFile],
  UploadedFileRecord
>({
  post: '/Document/UploadProfilePicture',
  // Only the user feeds the query; the image travels apart, through `file`. The employee is also
  // the creator, since people change their own photo here.
  query: (user) => ({
    accountId: user.intAccountId,
    employeeId: user.intEmployeeId,
    tableReferrence: 'EmployeePhotoIdentity',
    documentTypeId: 1,
    businessUnitId: user.intBusinessUnitId,
    createdBy: user.intEmployeeId,
  }),
  file: (_user, image) => image,
  take: 'first',
  failed: 'nothing',
});

/** The titles that a link can have. */
export const getSocialMediaDDL = operation<[], DropDownOption[]>({
  get: apiEndpoints.QuillmoranAllDDL,
  query: () => ({ DDLType: 'SocialMediaListDDL' }),
  failed: 'nothing',
});

/**
 * Both employee fields get the same id, because a link is added by the one it belongs to.
 */
type SwitchBoardLink = {
  partType: 'SwitchBoardCreateAndUpdate';
  employeeId: Id;
  insertByEmpId: Id;
  name: string;
  /** The address. */
  description: string;
  remarks: 'SwitchBoard' | 'SocialMedia';
};

export const createSwitchLink = operation<
  [employeeId: Id, title: string, address: string],
  ServerReply
>({
  post: '/Employee/UpdateEmployeeProfile',
  // The comparison is exact: the title 'SwitchBoard' keeps that remark, and any other, such as
  // 'Blog', is saved as 'SocialMedia'.
  body: (employeeId, title, address): SwitchBoardLink => ({
    partType: 'SwitchBoardCreateAndUpdate',
    employeeId,
    insertByEmpId: employeeId,
    name: title,
    description: address,
    remarks: title === 'SwitchBoard' ? 'SwitchBoard' : 'SocialMedia',
  }),
});
