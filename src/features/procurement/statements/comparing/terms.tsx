/*
 * Two screens lay out one bidder's terms and attached files in a shared frame, TermsPage. Each
 * screen picks its own fallbacks for absent values and hands the frame finished text, a ready
 * element for the files, and the bidder's block as children. The local screen takes three named
 * values from its route, while the foreign one takes the whole supplier statement.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Band } from '@/ui/Band';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA, orText, plain } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { currencyOf } from '../../common/currency';
import { FileTiles } from '../../common/files/FileTiles';
import { BidderRow } from '../parts/BidderRow';
import { ShipmentFacts } from '../parts/ShipmentFacts';
import type { LocalTerms } from '../parts/terms';
import type { SupplierStatement } from '../records';

// What a bidder has attached to its bid. Both screens draw what they are given, and ask nothing.

export function TermsConditionAndAttachment({ route }: ScreenProps<LocalTerms>) {
  const { supplierData, termsAndConditions, attachmentList } = route.params;
  return (
    <TermsPage
      title="Terms & Conditions"
      terms={orText(termsAndConditions)}
      files={<FileTiles files={attachmentList} saveAs={() => 'document'} />}
    >
      <BidderRow
        bidder={supplierData}
        amount={`${currencyOf(supplierData)} ${plain(supplierData?.totalAmount)}`}
      />
    </TermsPage>
  );
}

export function TermsConditionAndAttachmentForeign({ route }: ScreenProps<SupplierStatement>) {
  // The statement is itself the parameter object, with no key around it, so whoever opens this
  // screen has to pass the record directly.
  const bidder = route.params;
  return (
    <TermsPage
      title="Terms & Conditions Foreign"
      terms={orNA(bidder.termsAndConditions)}
      files={
        <FileTiles files={bidder.attachmentList} colour={COLORS.red} none="Attachment not added" />
      }
    >
      <BidderRow bidder={bidder} words={{ noRank: '0', noPhone: 'N/A', noMail: 'N/A' }} />
      <ShipmentFacts of={bidder} />
    </TermsPage>
  );
}

type Props = {
  /** Of the page, and of the terms. */
  title: string;
  /**
   * Its fallback is already applied, by orText for the local screen and orNA for the foreign one;
   * the frame draws it as it comes.
   */
  terms: string;
  files: ReactNode;
  /** Whose they are. */
  children: ReactNode;
};

/**
 * The files stand outside the padded block: only the heading above them gets its 16 units of side
 * padding, and their wrapper adds bottom padding alone.
 */
const TermsPage = ({ title, terms, files, children }: Props) => (
  <Page title={title}>
    <View style={styles.block}>{children}</View>
    <Band />
    <View style={styles.files}>
      <View style={styles.block}>
        <BlockHead title="Attachment" />
      </View>
      {files}
    </View>
    <Band />
    <View style={styles.block}>
      <BlockHead title={title} />
      <CustomTextNew text={terms} lineHight={21} />
    </View>
  </Page>
);

const styles = StyleSheet.create({
  block: { gap: 12, padding: 16 },
  files: { paddingBottom: 16 },
});
