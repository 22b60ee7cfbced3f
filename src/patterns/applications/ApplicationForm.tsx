/*
 * Holds the form that files or changes an application. `ApplicationForm` keeps the row in state
 * and chooses the variant with or without a document; both end in `Form`, which takes values,
 * fields, checks and body from the kind and sends through `useAction`. For a stored application
 * the list is loaded again before sending. A row that has changed meanwhile travels through
 * `onNews` back into that state, and the form is drawn anew from it.
 */
import { useState } from 'react';
import { useForm, useWatch, type DefaultValues, type FieldValues } from 'react-hook-form';
import { asList } from '@/network/answers';
import { useAction } from '../acting/useAction';
import { serverWords } from '../acting/words';
import { AttachmentField } from '../files/AttachmentField';
import type { FileTag } from '../files/uploadFile';
import { STILL_UPLOADING, useAttachment, type Attachment } from '../files/useAttachment';
import { FieldForm } from '../forms/FieldForm';
import { showNews } from '../forms/showNews';
import { useOptions } from '../forms/useOptions';
import { WhomLine } from '../people/WhomLine';
import { bodyOf, formFilingOf, type ApplicationProps } from './kind';
import { useInfo } from './useInfo';

type Props<Row, Values extends FieldValues> = ApplicationProps<Row, Values> & {
  /** The application as it turns out to be by now. */
  onNews: (row: Row) => void;
};

/** Files a new application, or changes a pending one. */
export function ApplicationForm<Row extends object, Values extends FieldValues>(
  props: ApplicationProps<Row, Values>,
) {
  const { document } = props.kind.form;
  // Takes `filing.row` once; after that only `onNews` replaces it. A later prop does not swap the
  // row under what the user has typed.
  const [row, onNews] = useState(props.filing.row);
  const current = { ...props, filing: { ...props.filing, row }, onNews };
  return document ? <FormWithDocument {...current} tag={document.tag} /> : <Form {...current} />;
}

/**
 * A component of its own because `useAttachment` is a hook: `Form` could not call it for some
 * kinds and skip it for others.
 */
function FormWithDocument<Row extends object, Values extends FieldValues>({
  tag,
  ...props
}: Props<Row, Values> & { tag: FileTag }) {
  const { of, done } = props.kind.form.document ?? {};
  const attachment = useAttachment({ tag, done, stored: of?.(props.filing.row) });
  return <Form {...props} attachment={attachment} />;
}

function Form<Row extends object, Values extends FieldValues>(
  props: Props<Row, Values> & { attachment?: Attachment },
) {
  const { kind, attachment, onNews } = props;
  const described = kind.form;
  const filing = formFilingOf(kind, props.filing);
  const isChange = described.isChange(filing.row);

  // `useForm` takes its default values from the first render. A row that arrives later reaches the
  // inputs through `showNews`.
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
  const id = kind.idOf(filing.row);
  const isStored = Boolean(id);
  // A change sets the same values again, so it counts as repeatable. A new application does not:
  // without an answer `NOT_CONFIRMED` is said, as a second press could file it twice.
  const save = useAction<[values: Values]>({
    changes: () => [filing.row],
    still: {
      shown: () => (isStored ? filing.row : undefined),
      async read() {
        // Asks with `props.filing`, as the list did. The ids in `filing.who` may come from the row
        // and could bring another list.
        const answer = await kind.list.load(props.filing);
        // One that was withdrawn is refused by the server, which tells why.
        const isHeld = (row: Row) => kind.idOf(row) === id;
        // A row that the list no longer holds is answered with the one on show, so nothing differs
        // and the server decides. Undefined means that no usable list came.
        return Array.isArray(answer) ? (asList<Row>(answer).find(isHeld) ?? filing.row) : undefined;
      },
      show([row]: Row[]) {
        if (!row) return;
        // Start values of the old and the new row, under the same setting. `onNews` then makes the
        // new row the one that the next press compares and sends.
        showNews(form, described.values(filing), described.values({ ...filing, row }));
        onNews(row);
      },
    },
    // The upload comes first: the kind's own `refuse` is asked only once `fileId` has settled.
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
      fields={[<WhomLine key="whom" who={filing.who} />, ...fields]}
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
