import type { Answered } from '@/network/answers';

export type Category = Answered<{
  /** 0 for a newly typed name. */
  intDocCategoryId: number;
  strDocCategoryName: string;
}>;

export type EmployeeDocument = Category &
  Answered<{
    /** 0 creates a document. */
    intDocumentId: number;
    /** What the forms call "File Name". */
    strDocumentTitle: string;
    intOwnerId: number;
    strOwnerName: string;
    /** No address: the stored file's id, as text. */
    strFileUrl: string;
    strFileName: string;
    /** The creator's employee id, as text. */
    strInsertBy: string;
    strApprovalStatus: string;
    /** False deletes the document. */
    isActive: boolean;
    insertDate: string;
    /** The account as answers spell it. */
    intAccountId: number;
    /** The account as requests spell it. */
    IntAccountId: number;
  }>;

/** A document that was shared with the user. */
export type DocumentInboxRow = EmployeeDocument &
  Answered<{
    /** The id of this share. */
    intAutoId: number;
    dteSharedDate: string;
    strSenderName: string;
    isForApproval: boolean;
  }>;

type DocumentShareEntry = Answered<{
  intAutoId: 0;
  intSenderId: number;
  strSenderName: string;
  intReceiverId: number;
  strReceiverName: string;
}>;

export type DocumentSendRequest = Pick<
  EmployeeDocument,
  'intDocumentId' | 'intOwnerId' | 'strOwnerName'
> & { strNote: string; isForApproval: boolean; sendWithList: DocumentShareEntry[] };

export type DocumentRouteApprover = Answered<{
  /** The id of this entry, not of the routing; 0 for a new one. */
  intRoutingId: number;
  intApproverId: number;
  strApproverName: string;
}>;

/** Who approves the documents of a category, and how many of them have to. */
export type DocumentRouting = Category &
  Answered<{
    intAccountId: number;
    intMinApproverCount: number;
    strInsertBy: string;
    docRoutingList: DocumentRouteApprover[];
  }>;
