/*
 * Lays out the page on which an approver reads a statement and approves it. The caller brings the
 * worded head, the rows and a function that draws one row, while the state of loading and
 * approving comes in as one UnderApproval. ApprovalPage passes that state on to the frame and its
 * buttons, and HeadFacts turns the head into facts above the rows. The approval itself is left to
 * onApprove.
 */
import type { ComponentProps, ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { Page, type Bar } from '@/patterns/Page';
import { useGoBack, useOpen } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { BlockHead, buttonPair, TextLink } from '@/ui/blocks';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CardLine } from '@/ui/DocumentCard';
import { Facts, type Fact } from '@/ui/Facts';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Icon } from '@/ui/Icon';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import { PENDING } from '../../common/documentApproval/PendingByPlant';
import { sourcingByName } from '../../common/sourcing';
import type { UnderApproval } from './useUnderApproval';

/** The head of the page, as each sort of statement words it. */
type Head = {
  date: string;
  status: string;
  /**
   * May be undefined; it is handed to sourcingByName as it is, which picks the icon and the first
   * word.
   */
  organizationName: string | undefined;
  /** Follows "Local" or "Foreign". */
  sourcingWord: string;
  code: string;
  title: string;
  /**
   * Typed as a fact's value and not as plain text, so a caller can give more than a string here.
   */
  type: Fact['value'];
  createdBy: string;
  notes: string;
};

/**
 * Row is left open, so that statements with different rows can share the page; rows and row have
 * to agree on it.
 */
type Props<Row> = {
  of: UnderApproval;
  bar?: Bar;
  head: Head;
  /** Stands over the rows. */
  section: ComponentProps<typeof BlockHead>;
  rows: readonly Row[];
  /** From edge to edge. */
  row: (row: Row, at: number) => ReactElement;
  onApprove: () => void;
};

/** A statement of either sort before its approver: its facts, its rows, and "Approve". */
export function ApprovalPage<Row>({ of, bar, head, section, rows, row, onApprove }: Props<Row>) {
  // The page's own scrolling is off because the list below scrolls, with the head as its header so
  // that both move together. While an approval runs, the page is held. "Approve" is disabled
  // whenever canApprove is false, so the caller need not check it for the button's sake.
  const goBack = useGoBack();
  return (
    <Page
      title="Details"
      bar={bar}
      pinned={<LoadingContainer isLoading={of.busy} />}
      isScrollView={false}
      isHeld={of.isApproving}
      {...buttonPair(['Go Back', goBack], ['Approve', onApprove])}
      secondBtnDisable={!of.canApprove}
    >
      <LoadFailed
        of={of.landing}
        over={of.statement}
        asLine
        text="This statement could not be loaded."
      />
      <CustomFlatList
        data={rows}
        RenderItems={({ item, index }) => <View style={styles.row}>{row(item, index)}</View>}
        headerComponent={
          <>
            <HeadFacts head={head} rfqDetails={of.rfqDetails} />
            <Band />
            <View style={styles.section}>
              <BlockHead {...section} />
            </View>
          </>
        }
        contentContainerStyle={styles.list}
      />
    </Page>
  );
}

function HeadFacts({ head, rfqDetails }: { head: Head } & Pick<UnderApproval, 'rfqDetails'>) {
  const open = useOpen();
  // The word is put before the head's sourcingWord, separated by a space, to make the line beside
  // the RFQ code.
  const { icon, word } = sourcingByName(head.organizationName);
  // The chip has the colours of a pending document whatever the status says; the text alone
  // varies.
  const status = <StatusChip text={head.status} colours={PENDING.colours} />;
  const sourcing = (
    <View style={styles.sourcing}>
      <Icon name={icon} size={18} color={COLORS.graySubText} />
      <CardLine as="small" text={`${word} ${head.sourcingWord}`} />
    </View>
  );
  // Code, title and link form one value, so they stay together under "RFQ Code". The link passes
  // rfqDetails on as it came, and the screen it opens gets nothing else.
  const rfq = (
    <View style={styles.rfq}>
      <CardLine as="title" text={head.code} />
      <CardLine text={head.title} />
      <OnwardLink
        text="View RFQ Details  >"
        onPress={() => open(['RFQDetailsForCS', { rfqDetails }])}
      />
    </View>
  );
  return (
    <Facts
      style={styles.facts}
      facts={[
        { icon: 'today', label: 'Request Date', badge: status, value: head.date },
        { icon: 'terrain', label: 'RFQ Code', badge: sourcing, value: rfq },
        { icon: 'lightbulb-outline', label: 'CS Type', value: head.type },
        { icon: 'person', label: 'CS Created By', value: head.createdBy },
        { icon: 'notes', label: 'Recommendation Notes', value: head.notes },
      ]}
    />
  );
}

/** The last line of a fact. */
export const OnwardLink = (link: ComponentProps<typeof TextLink>) => (
  <View style={styles.link}>
    <TextLink {...link} />
  </View>
);

/**
 * The list ends BUTTONS_REACH + 8 below its last row, so that row can be scrolled clear of the
 * buttons at the bottom. The list has no padding at the sides, since rows run from edge to edge;
 * facts and section bring their own 16.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BUTTONS_REACH + 8 },
  facts: { paddingHorizontal: 16, paddingTop: 4 },
  sourcing: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  rfq: { alignSelf: 'stretch' },
  link: { alignItems: 'flex-start', marginTop: 8 },
  section: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 4 },
  row: { borderBottomWidth: 1, borderBottomColor: COLORS.iconGrayBackground },
});
