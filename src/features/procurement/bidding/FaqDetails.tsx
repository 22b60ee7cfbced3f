/*
 * Presents an RFQ before any bid is placed: its facts, its attachments and the items asked for,
 * with a button that leads to the bid form. The facts and files come from the RFQ passed in the
 * route, while the items come from useEntry. That hook also supplies the form's destination, so
 * this screen does not choose between the local and the foreign form itself.
 */
import { StyleSheet, View } from 'react-native';
import { NoRecord } from '@/patterns/details/NoRecord';
import { Page } from '@/patterns/Page';
import { useOpen, type ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CardLine } from '@/ui/DocumentCard';
import { Facts } from '@/ui/Facts';
import { plain } from '@/ui/format/fallbacks';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Rule } from '@/ui/Lines';
import { FileTiles } from '../common/files/FileTiles';
import { unitOf } from '../common/units';
import { biddingFacts } from './facts';
import { isLocal, type BiddingItem } from './records';
import { useEntry } from './useEntry';

const TITLE = 'RFQ Details';

/**
 * Drops only the last extension: "12.pdf" becomes "document-12" and "a.b.pdf" becomes
 * "document-a.b".
 */
const nameOnPhone = (id: string) => `document-${id.replace(/\.\w+$/, '')}`;

/** An RFQ on which the supplier has not bid. The route's name means "RFQ". */
export function FaqDetails({ route }: ScreenProps<{ biddingItem: BiddingItem }>) {
  const { biddingItem } = route.params;
  if (!biddingItem) return <NoRecord title={TITLE} />;
  // Keyed by RFQ, so that another one starts with its own lines.
  return <Request key={biddingItem.requestForQuotationId} rfq={biddingItem} />;
}

function Request({ rfq }: { rfq: BiddingItem }) {
  const open = useOpen();
  // No bid is passed here, unlike on the details screen of an RFQ with a bid, so the form has
  // nothing to replace.
  const { lines, form } = useEntry(rfq);
  const facts = biddingFacts(rfq);

  // Handed to the list as its header, so it scrolls with the items. The side padding is set block
  // by block, which leaves the file tiles free to reach the screen's edges.
  const head = (
    <>
      <Facts
        style={styles.inset}
        facts={[
          facts.windowToTheMinute,
          facts.title,
          facts.code,
          facts.organisation,
          { ...facts.incoterm, when: !isLocal(rfq) },
          facts.totals,
          facts.plant,
          facts.warehouse,
          facts.delivery,
          facts.notes,
        ]}
      />
      <Band />
      <View style={styles.files}>
        <View style={styles.inset}>
          <BlockHead title="Attachment" />
        </View>
        <FileTiles files={rfq.attachmentList} saveAs={nameOnPhone} />
      </View>
      <Band />
      <View style={[styles.inset, styles.items]}>
        <BlockHead title="ITEMS & QUANTITIES" />
      </View>
    </>
  );

  // Empty parts of the quantity text are filtered out before joining, so a missing unit leaves no
  // double space: 5 with "KG" reads "5 KG Quantity", without a unit "5 Quantity". The rule is
  // drawn from the second item on, so none stands right below the heading.
  return (
    <Page
      title={TITLE}
      isScrollView={false}
      isFloatBottomButton
      btnText="Place Bid"
      singleFloatBtmBtnPress={() => open(form)}
    >
      <CustomFlatList
        data={lines.rows}
        headerComponent={head}
        contentContainerStyle={styles.list}
        RenderItems={({ item, index }) => (
          <View style={styles.inset}>
            {index > 0 && <Rule />}
            <View style={styles.line}>
              <CardLine as="title" text={item.itemName} />
              <CardLine as="small" text={item.description} />
              <CardLine
                text={[plain(item.rfqquantity), unitOf(item, ''), 'Quantity']
                  .filter(Boolean)
                  .join(' ')}
              />
            </View>
          </View>
        )}
      />
    </Page>
  );
}

/**
 * The list's bottom padding keeps the last item clear of the floating button.
 */
const styles = StyleSheet.create({
  list: { paddingBottom: BUTTONS_REACH },
  inset: { paddingHorizontal: 16 },
  files: { gap: 10, paddingVertical: 16 },
  items: { paddingTop: 16 },
  line: { gap: 2, paddingVertical: 12 },
});
