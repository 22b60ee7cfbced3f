/*
 * Draws the form for a foreign bid as one scrolling list: terms of delivery and files in its head,
 * and below it a row for each asked line with a description and ports. Typed values live in the
 * draft's form, while files and further terms live in the draft's rows and are typed on another
 * screen. `ForeignBidForm` builds the head and hands it to `ForeignLines`, which can also stand
 * alone. After a send that fails, `useVainSend` tells the list whether to show the head or a
 * certain line.
 */
import { useState, type ReactElement, type ReactNode } from 'react';
import { useFormState, useWatch, type UseFormReturn } from 'react-hook-form';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRows } from '@/patterns/drafts/formDrafts';
import { Fields, type Field } from '@/patterns/forms/Fields';
import { useOptions, type Choices } from '@/patterns/forms/useOptions';
import { useAsksToLeave } from '@/patterns/leaving/useAsksToLeave';
import { useOpen } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { CustomFlatList, type Sought } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { orText, plain } from '@/ui/format/fallbacks';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { Entries } from '@/ui/Entries';
import { FileTag } from '../files/FileTag';
import { unitOf } from '../units';
import { foreignFault, isWithEta, portsIn, textsIn, type ForeignBidValues } from './bodies';
import type { BidInfo, ForeignBidDraft } from './foreignDraft';
import { getLoadingPortDDL } from './operations';
import { TypedPortLines } from './PortLines';
import type { AskedLine } from './records';

type FormProps = {
  draft: ForeignBidDraft;
  /**
   * The position of a line is also its index in the form's `lines` and in `before`, so all three
   * must keep the same order.
   */
  lines: readonly AskedLine[];
  /** The code in the rates' labels. */
  currency: string;
  modes: Choices;
  incoterms: Choices;
  /** Below the terms of delivery. */
  moreFields?: readonly Field<ForeignBidValues>[];
  /** Above them. */
  children?: ReactNode;
  /** What the form began with. That alone is no work to lose. */
  before?: { lines: ForeignBidValues['lines']; terms: string };
};

/**
 * The body of a screen on which a foreign bid is typed: terms of delivery, files, and each line's
 * ports. It scrolls by itself, so its frame needs `isScrollView={false}`.
 */
export function ForeignBidForm(props: FormProps) {
  const { draft, lines, currency, modes, incoterms, moreFields = [], before, children } = props;
  const { form } = draft;
  // There is work to lose if some port has a rate and the lines differ from `before`, or if terms
  // were written that differ from it. Lines without any rate do not count, and neither do terms
  // that were emptied. Without a `before`, any written terms count.
  useAsksToLeave(() => {
    // Read when the question is asked and not watched, so typing does not redraw the whole form on
    // its account.
    const [typed = [], { terms }] = [form.getValues('lines'), draft.rows()];
    const hasRate = portsIn(typed).some((row) => Boolean(row?.rate));
    return (
      (hasRate && textsIn(typed) !== textsIn(before?.lines ?? [])) ||
      (terms !== '' && terms !== before?.terms)
    );
  });
  // Only these two are watched, since they decide the label and the earliest day of the second
  // date.
  const [incoterm, edtDate] = useWatch({ control: form.control, name: ['incoterm', 'edtDate'] });
  const hasEta = isWithEta({ incoterm });
  // One list for all the pickers. Any text is sent, whatever the search box says of three letters.
  const ports = useOptions(getLoadingPortDDL, {
    when: 'open',
    search: { from: 0, startsEmpty: true },
  });

  // Common parts of the fields below; `as const` keeps 'choice' and 'date' from widening to plain
  // strings.
  const choice = { as: 'choice', required: true } as const;
  const date = { as: 'date', required: true } as const;
  // Both labels belong to the one field `etaDate`, so a change of Incoterm renames it and leaves
  // its value in place. With CFR it reads "ETA Date" and may not lie before the EDT date; as
  // "Laycan Date" it has no such bound.
  const arrival = hasEta ? { label: 'ETA Date', earliest: edtDate } : { label: 'Laycan Date' };
  const head = (
    <>
      {children}
      <View style={styles.block}>
        <Fields
          form={form}
          fields={[
            [
              { ...choice, name: 'modeOfShipment', label: 'Mode of Shipment', from: modes },
              { ...choice, name: 'incoterm', label: 'Incoterm', from: incoterms },
            ],
            [
              { ...date, name: 'edtDate', label: 'EDT Date' },
              { ...date, ...arrival, name: 'etaDate' },
            ],
            ...moreFields,
          ]}
        />
      </View>
      <Band />
      <FilesAndTerms draft={draft} />
      <Band />
    </>
  );
  return (
    <ForeignLines
      form={form}
      lines={lines}
      currency={currency}
      ports={ports}
      head={head}
      {...useVainSend(form)}
      before={before?.lines}
    />
  );
}

/** What a vain send brings into view: the head, where all that is required stands, or the line to blame. */
function useVainSend({ control, getValues }: UseFormReturn<ForeignBidValues>) {
  // react-hook-form raises `submitCount` once a send has been validated, so a new count comes with
  // the errors of that send.
  const { submitCount, errors } = useFormState({ control });
  // `send` is the last count dealt with, and `head` the last one that was to show the head.
  const [last, setLast] = useState<{ send: number; head: number; sought?: Sought }>({
    send: 0,
    head: 0,
  });
  // State is set while drawing, so React draws again at once with the new target. The comparison
  // ends this after one round, as `send` then equals the count.
  if (submitCount !== last.send) {
    // An error outside `lines` belongs to a field in the head, and goes before any fault in the
    // lines.
    const isMissing = Object.keys(errors).some((name) => name !== 'lines');
    // Looked for only if nothing is missing. It finds what the form's own errors do not tell, and
    // may name the row at fault.
    const fault = isMissing ? undefined : foreignFault(getValues());
    // A fault without a row cannot be shown in a line, so it leads to the head too.
    const isInHead = isMissing || (fault && fault.row === undefined);
    // Say send 1 lacks a term: `head` becomes 1 and no row is sought. Send 2 finds a fault in row
    // 1: `head` stays 1, so the list does not go up, and row 1 is sought. If send 3 blames row 1
    // again, the new object still differs from the last, so the list scrolls once more. The test
    // against undefined lets row 0 count as a row.
    setLast({
      send: submitCount,
      head: isInHead ? submitCount : last.head,
      sought: fault?.row === undefined ? undefined : { row: fault.row },
    });
  }
  return { question: String(last.head), sought: last.sought };
}

/**
 * Kept outside the component, so that each drawing passes the very same function.
 */
const whole = (info: BidInfo) => info;

function FilesAndTerms({ draft }: { draft: ForeignBidDraft }) {
  const open = useOpen();
  const { attachments, terms } = useRows(draft, whole);
  const entry = {
    title: 'Add files, terms & condition',
    lines: ['You can add attachments, terms & conditions'],
    // Only the draft's key is handed over, by which the other screen can find the same draft.
    onPress: () => open(['AttachmentAndTermsCondition', { draft: draft.key }]),
  };
  return (
    <View style={styles.info}>
      <Entries of={[entry]} />
      {terms ? (
        <View style={[styles.line, styles.given]}>
          <Icon name="check" size={18} color={COLORS.primary} />
          <CustomTextNew text="Terms & Condition" txtColor={COLORS.primary} txtWeight="500" />
        </View>
      ) : null}
      {attachments.length > 0 && (
        <ScrollView horizontal contentContainerStyle={[styles.line, styles.given]}>
          {attachments.map(({ id }, at) => (
            <FileTag key={at} id={id} style={styles.file} />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * Only the form, the lines and the currency are required, so the lines can be drawn without a
 * head, and without being sent anywhere.
 */
type LinesProps = {
  form: UseFormReturn<ForeignBidValues>;
  lines: readonly AskedLine[];
  currency: string;
  ports?: Choices;
  head?: ReactElement;
  /** A change scrolls up to the head. */
  question?: string;
  sought?: Sought;
  /**
   * Matched to `lines` by index. Its texts make up the key of a row, so a different earlier bid
   * mounts that row's inputs anew.
   */
  before?: ForeignBidValues['lines'];
};

/** The lines of that form on their own. */
export const ForeignLines = ({
  form,
  lines,
  currency,
  ports,
  head,
  question,
  sought,
  before,
}: LinesProps) => (
  <CustomFlatList
    data={lines}
    question={question}
    sought={sought}
    firstRows={4}
    headerComponent={head}
    contentContainerStyle={styles.list}
    RenderItems={({ item, index }) => (
      <>
        <View
          // Drawn anew for another bid: a field without a value shows what it began with.
          key={textsIn([before?.[index]])}
          role="group"
          aria-label={orText(item.itemName)}
          style={styles.block}
        >
          <LineHead line={item} />
          <CustomInputNew
            name={`lines.${index}.description`}
            control={form.control}
            label="Description"
            placeholder="Write something..."
          />
          <TypedPortLines
            form={form}
            at={index}
            currency={currency}
            choices={ports}
            before={before?.[index]}
          />
        </View>
        <Band />
      </>
    )}
  />
);

/** Neither the arrow nor the speech bubble leads anywhere. */
const LineHead = ({ line }: { line: AskedLine }) => (
  <View style={styles.head}>
    <View style={styles.line}>
      <CustomTextNew text={orText(line.itemName)} txtStyle={styles.name} />
      <Icon name="chevron-right" color={COLORS.graySubText} />
    </View>
    <View style={styles.line}>
      <CustomTextNew text="Request Qty" subTxt />
      <CustomTextNew
        text={`${plain(line.rfqquantity)} ${unitOf(line, 'Qty')}`}
        txtStyle={styles.quantity}
      />
      <Icon name="chat" size={20} color={COLORS.graySubText} />
    </View>
  </View>
);

/**
 * The list ends with room for the buttons at the bottom, which would otherwise cover its last
 * line. `line` is shared by the rows of a line's head, the note on terms and the strip of files.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BUTTONS_REACH + 16 },
  block: { gap: 16, padding: 16, paddingBottom: 20 },
  info: { paddingHorizontal: 16, paddingVertical: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  given: { paddingBottom: 10 },
  file: { paddingHorizontal: 10, borderRadius: 8, backgroundColor: COLORS.newGray },
  head: { gap: 4 },
  name: {
    flexShrink: 1,
    color: COLORS.textNewBold,
    fontSize: 15,
    lineHeight: 22,
    fontWeight: '600',
  },
  quantity: { flex: 1, color: COLORS.textNewBold, fontSize: 14, fontWeight: '500' },
});
