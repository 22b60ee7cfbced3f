import { useForm, useWatch, type DefaultValues, type FieldValues } from 'react-hook-form';
import { useAction } from '../acting/useAction';
import { serverWords } from '../acting/words';
import { AttachmentField } from '../files/AttachmentField';
import type { FileTag } from '../files/uploadFile';
import { STILL_UPLOADING, useAttachment, type Attachment } from '../files/useAttachment';
import { FieldForm } from '../forms/FieldForm';
import { useOptions } from '../forms/useOptions';
import { bodyOf, formFilingOf, type ApplicationProps } from './kind';
import { useInfo } from './useInfo';

/** Files a new application, or changes a pending one. */
export function ApplicationForm<Row, Values extends FieldValues>(
  props: ApplicationProps<Row, Values>,
) {
  const { document } = props.kind.form;
  return document ? <FormWithDocument {...props} tag={document.tag} /> : <Form {...props} />;
}

function FormWithDocument<Row, Values extends FieldValues>({
  tag,
  ...props
}: ApplicationProps<Row, Values> & { tag: FileTag }) {
  const { of, done } = props.kind.form.document ?? {};
  const attachment = useAttachment({ tag, done, stored: of?.(props.filing.row) });
  return <Form {...props} attachment={attachment} />;
}

function Form<Row, Values extends FieldValues>(
  props: ApplicationProps<Row, Values> & { attachment?: Attachment },
) {
  const { kind, attachment } = props;
  const described = kind.form;
  const filing = formFilingOf(kind, props.filing);
  const isChange = described.isChange(filing.row);

  const form = useForm<Values>({
    defaultValues: described.values(filing) as DefaultValues<Values>,
  });
  const values = useWatch({ control: form.control }) as Values;
  const types = useOptions(async () => described.types?.(filing), {
    enabled: Boolean(described.types),
    bad: described.badTypes,
  });
  const info = useInfo(kind, filing);

  const fileId = attachment?.file?.globalFileUrlId ?? 0;
  const save = useAction<[values: Values]>({
    changes: () => [filing.row],
    refuse: (values) =>
      attachment?.busy ? STILL_UPLOADING : described.refuse?.({ ...filing, values, fileId }),
    call: (values) => kind.send(bodyOf(described.bodies, { ...filing, values, fileId })),
    isRepeatable: isChange,
    says: serverWords,
    // A change was opened from the details, which now show a row that is out of date.
    back: isChange ? 2 : 1,
  });

  const isSending = save.busy && described.document?.showsSending;
  const fields = described.fields({
    ...filing,
    values,
    set: form.setValue,
    types,
    document: attachment ? (
      <AttachmentField attachment={attachment} isSending={isSending} />
    ) : (
      false
    ),
  });
  return (
    <FieldForm
      title={described.title}
      bar={info.bar}
      form={form}
      fields={fields}
      button={isChange ? described.buttons.change : described.buttons.file}
      busy={save.busy}
      wait={described.wait}
      isOnCard
      onSend={save.run}
    >
      {info.sheet}
    </FieldForm>
  );
}
