import type { Id, ServerReply } from '@/network/answers';
import { operation } from '@/network/operation';
import { uploadFile, type Creator } from '@/patterns/files/uploadFile';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { PickedPicture } from '@/platform/pickPicture/types';
import type { DropDownOption } from '@/ui/fields/options';
import type {
  DocumentInboxRow,
  DocumentRouting,
  DocumentSendRequest,
  EmployeeDocument,
} from './records';

export const getDocCategoryDDL = operation<[accountId: Id], DropDownOption[]>({
  get: '/EmployeeDocument/GetDocumentCategoryDDL',
  query: (AccountId) => ({ AccountId }),
  failed: 'nothing',
});

/** Changes and deletes a document, too. */
export const createDoucument = operation<[document: EmployeeDocument], ServerReply>({
  post: '/EmployeeDocument/CRUDEmployeeDocument',
  body: (document) => document,
});

export const getSelfDocumentList = operation<[employeeId: Id], EmployeeDocument[]>({
  get: '/EmployeeDocument/GetSelfDocumentList',
  query: (EmployeeId) => ({ EmployeeId }),
  failed: 'nothing',
});

/**
 * One of the user's own documents as it is now: a list may have been on show since before its approval.
 * What is no longer among them stays as it was; the server then refuses the change.
 */
export async function getStoredDocument({ intEmployeeId }: Creator, item: EmployeeDocument) {
  const rows = rowsOf(await getSelfDocumentList(intEmployeeId));
  return rows && (rows.find((one) => one.intDocumentId === item.intDocumentId) ?? item);
}

/** Sends, forwards or asks for approval. It approves nothing. */
export const sendOrApproveDoucument = operation<[request: DocumentSendRequest], ServerReply>({
  post: '/EmployeeDocument/SendThisDocument',
  body: (request) => request,
});

export const getDocumentInbox = operation<[employeeId: Id], DocumentInboxRow[]>({
  get: '/EmployeeDocument/DocumentInbox',
  query: (EmployeeId) => ({ EmployeeId }),
  failed: 'nothing',
});

export const APPROVED = 1;
export const REJECTED = 2;

export const createDoucumentApproval = operation<
  [employeeId: Id, documentId: Id, shareId: Id, status: typeof APPROVED | typeof REJECTED],
  ServerReply
>({
  post: '/EmployeeDocument/CreateDocumentApproval',
  query: (EmployeeId, DocumentId, IntAutoId, ApprovalStatusId) => ({
    EmployeeId,
    DocumentId,
    IntAutoId,
    ApprovalStatusId,
  }),
});

export const getAllDocumentRoutingList = operation<[accountId: Id], DocumentRouting[]>({
  get: '/EmployeeDocument/GetAllDocumentRoutingList',
  query: (AccountId) => ({ AccountId }),
  failed: 'nothing',
});

/** Changes a routing, too. */
export const createDoucumentRouting = operation<[routing: DocumentRouting], ServerReply>({
  post: '/EmployeeDocument/CreateDocumentRouting',
  body: (routing) => routing,
});

/** How a document's picture is taken or picked. */
export const PAGE_PICTURE = { facing: 'front', crop: 'free', quality: 0.6 } as const;

export const uploadFileMultipart = (user: Creator, picture: PickedPicture) =>
  uploadFile(
    user,
    { tableReferrence: 'EmployeeDocument', documentTypeId: 36 },
    { ...picture, fileName: 'document.jpg' },
  );
