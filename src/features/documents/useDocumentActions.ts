import { trimmed } from '@/network/answers';
import { getImageURL } from '@/network/fileAddresses';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { useSaveFile } from '@/patterns/files/saveFile';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { useRootNavigation } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import type { SendMode } from './forms/SendOrApproval';
import {
  APPROVED,
  createDoucument,
  createDoucumentApproval,
  getDocumentInbox,
  REJECTED,
} from './operations';
import type { DocumentInboxRow, EmployeeDocument } from './records';

/** What the owner, an approver and a plain recipient can do. The keys are the details' titles. */
const ACTIONS_BY_ROLE = {
  Application: ['Send', 'Approval Request', 'Download', 'Delete', 'Edit'],
  Approval: ['Approve', 'Reject', 'Forward', 'Download'],
  View: ['Forward', 'Download'],
} as const;

export type Role = keyof typeof ACTIONS_BY_ROLE;
type ActionName = (typeof ACTIONS_BY_ROLE)[Role][number];

/** How a list's row and the details differ. */
type Place = {
  /** How many screens a form that is opened from here closes when it is done. */
  popFrom?: number;
  /** What a download is called in place of its stored name. */
  savesAs?: string;
  /** Runs as a decision or a download sets off. A delete leaves the menu open until it is done. */
  closeMenu: () => void;
  /** What follows a delete or a decision that is done. */
  done: { reload: () => Promise<void> } | { back: number };
  /** Puts the document on show as it is by now, before it is decided. It may have gone. */
  show: (item: DocumentInboxRow | undefined) => unknown;
};

/** The menu of one document. Nothing asks first; what waits for the server holds up no other document. */
export function useDocumentActions(item: DocumentInboxRow, role: Role | undefined, place: Place) {
  const { popFrom, savesAs, closeMenu } = place;
  const user = useUser();
  const navigation = useRootNavigation();
  const { save } = useSaveFile();
  const change = useAction<[call: () => Promise<unknown>]>({
    decides: () => [item],
    still: {
      shown: () => (role === 'Approval' ? item : undefined),
      read: () => getDocumentInbox(user.intEmployeeId),
      show: (rows: DocumentInboxRow[]) =>
        place.show(rows.find(({ intAutoId }) => intAutoId === item.intAutoId)),
    },
    call: (call) => call(),
    says: serverWords,
    ...place.done,
  });

  const send = (title: SendMode) => () =>
    navigation.navigate('SendOrApproval', { item, title, popFrom });

  const decide = (status: typeof APPROVED | typeof REJECTED) => () => {
    closeMenu();
    change.run(() =>
      createDoucumentApproval(user.intEmployeeId, item.intDocumentId, item.intAutoId, status),
    );
  };

  function downloadFile() {
    closeMenu();
    const stored = trimmed(item.strFileName);
    const description = savesAs ?? stored;
    const name = withEnding(description || 'file', stored);
    save({ address: getImageURL(item.strFileUrl), folder: 'Pictures', name, description });
  }

  const deleteDocument = () => change.run(() => createDoucument(asDeleted(item)));
  const edit = () => navigation.navigate('DocUploadFile', { item, title: 'Edit', popFrom });

  const actions: Record<ActionName, { icon: string; onPress: () => void }> = {
    Send: { icon: 'send', onPress: send('Send') },
    'Approval Request': { icon: 'approval', onPress: send('Approve Request') },
    Forward: { icon: 'shortcut', onPress: send('Forward') },
    Approve: { icon: 'check-circle-outline', onPress: decide(APPROVED) },
    Reject: { icon: 'highlight-off', onPress: decide(REJECTED) },
    Download: { icon: 'file-download', onPress: downloadFile },
    Delete: { icon: 'delete-outline', onPress: deleteDocument },
    Edit: { icon: 'edit', onPress: edit },
  };
  const offered = role && Object.hasOwn(ACTIONS_BY_ROLE, role) ? ACTIONS_BY_ROLE[role] : [];
  // A change without an answer may be done: these are then the old values.
  const isOutOfReach = useIsOutOfReach(item);
  return offered
    .filter((text) => text !== 'Edit' || !isOutOfReach)
    .map((text) => ({ text, ...actions[text] }));
}

/** The phone knows a picture by its ending: without one, no gallery shows it. */
function withEnding(name: string, stored: string) {
  const ending = /\.\d*[a-z]\w*$/i.exec(stored)?.[0] ?? '.png';
  return name.endsWith(ending) ? name : name + ending;
}

const asDeleted = (item: EmployeeDocument): EmployeeDocument => ({
  intDocumentId: item.intDocumentId,
  strDocumentTitle: item.strDocumentTitle,
  strDocCategoryName: item.strDocCategoryName,
  intDocCategoryId: item.intDocCategoryId,
  intOwnerId: item.intOwnerId,
  strOwnerName: item.strOwnerName,
  strFileUrl: item.strFileUrl,
  strFileName: item.strFileName,
  strInsertBy: item.strInsertBy,
  strApprovalStatus: item.strApprovalStatus,
  insertDate: item.insertDate,
  isActive: false,
  IntAccountId: item.intAccountId,
});
