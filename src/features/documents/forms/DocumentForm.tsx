import type { ReactElement } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { NotSent, useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { STILL_UPLOADING } from '@/patterns/files/useAttachment';
import type { UploadedFileRecord } from '@/patterns/files/uploadFile';
import { FieldForm } from '@/patterns/forms/FieldForm';
import { useUser } from '@/session/useUser';
import type { UserInfo } from '@/store/models/user';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { createDoucument, getStoredDocument } from '../operations';
import type { EmployeeDocument } from '../records';
import {
  CategoryField,
  categoryToSend,
  categoryValuesOf,
  type CategoryValues,
} from './CategoryField';

type Values = CategoryValues & { filename: string };

type Props = {
  title: string;
  /** The document that is changed; none for a new one. */
  item?: EmployeeDocument;
  /** A newly stored picture. Without one the document keeps its own, if it has any. */
  image: UploadedFileRecord | undefined;
  isUploading?: boolean;
  /** Shows the picture, under the fields. */
  picture: ReactElement;
  reloadsCategories?: boolean;
  popFrom: number;
};

/** Names and files a picture, wherever that came from. */
export function DocumentForm(props: Props) {
  const { title, item, image, isUploading, picture, reloadsCategories, popFrom } = props;
  const user = useUser();
  // A document without a category's id opens with empty fields.
  const filed = amountOf(item?.intDocCategoryId) === 0 ? undefined : item;
  const form = useForm<Values>({
    defaultValues: { filename: orText(filed?.strDocumentTitle), ...categoryValuesOf(filed) },
  });
  const save = useAction<[values: Values]>({
    changes: () => [{ intDocumentId: item?.intDocumentId }],
    refuse: () => (isUploading ? STILL_UPLOADING : undefined),
    async call(values) {
      // It may have been approved while the form was open, and its status goes with it.
      const stored = item && (await getStoredDocument(user, item));
      if (item && !stored) throw new NotSent('Something went wrong.');
      return createDoucument(documentOf(values, user, image, stored));
    },
    isRepeatable: amountOf(item?.intDocumentId) !== 0,
    says: serverWords,
    back: popFrom,
  });

  return (
    <FormProvider {...form}>
      <FieldForm
        title={title}
        leaves="cross"
        form={form}
        fields={[
          { name: 'filename', as: 'text', label: 'File Name', required: true },
          <CategoryField key="category" undoesTo={filed} reloads={reloadsCategories} />,
          picture,
        ]}
        button="SAVE"
        onSend={save.run}
        busy={save.busy}
        wait="unchanged"
      />
    </FormProvider>
  );
}

/** The servers write "none" as 0, too. */
const idOr = (id: EmployeeDocument['intOwnerId'], other: typeof id) =>
  (id ?? 0) === 0 ? other : id;

const documentOf = (
  values: Values,
  user: UserInfo,
  image: UploadedFileRecord | undefined,
  item: EmployeeDocument = {},
): EmployeeDocument => ({
  intDocumentId: item.intDocumentId ?? 0,
  strDocumentTitle: values.filename,
  ...categoryToSend(values),
  intOwnerId: idOr(item.intOwnerId, user.intEmployeeId),
  strOwnerName: item.strOwnerName || user.strDisplayName,
  ...(item.strFileUrl && { strFileUrl: item.strFileUrl, strFileName: item.strFileName }),
  ...(image && { strFileUrl: String(image.globalFileUrlId), strFileName: image.fileName }),
  strApprovalStatus: item.strApprovalStatus || '',
  isActive: true,
  IntAccountId: idOr(item.intAccountId, user.intAccountId),
  strInsertBy: item.strInsertBy || String(user.intEmployeeId),
});
