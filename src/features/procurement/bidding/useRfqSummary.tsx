/*
 * Gives a screen an RFQ summary in two parts: a handler for its app bar and a sheet element that
 * lists facts and links to the terms. Both share one open flag, so a press shows nothing unless
 * the caller draws `sheet` as well as passing on `bar`.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useOpen } from '@/patterns/screens';
import { Facts } from '@/ui/Facts';
import { Rule } from '@/ui/Lines';
import { Sheet } from '@/ui/Sheet';
import { Entries } from '@/ui/Entries';
import { biddingFacts } from './facts';
import type { BiddingItem } from './records';

/** The information button of an app bar, and the `sheet` that it opens, which the screen has to draw. */
export function useRfqSummary(rfq: BiddingItem, posted: 'windowToTheMinute' | 'windowInDays') {
  const open = useOpen();
  const [isOpen, setIsOpen] = useState(false);
  // Has both bidding windows under the names that `posted` may take, since the sheet picks one by
  // that key.
  const facts = biddingFacts(rfq);
  const { rfqTermsAndConditions } = rfq;
  const terms = {
    title: 'Important Notes, Terms & Conditions',
    lines: [],
    onPress: () => open(['BiddingTermsAndConditions', { rfqTermsAndConditions }]),
  };

  const sheet = (
    <Sheet open={isOpen} onClose={() => setIsOpen(false)} title="RFQ SUMMARY" share={0.7}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <Facts facts={[facts.title, facts.address, facts.delivery, facts.totals, facts[posted]]} />
        <Rule />
        <View style={styles.terms}>
          <Entries of={[terms]} />
        </View>
      </ScrollView>
    </Sheet>
  );
  return { bar: { infoIconPress: () => setIsOpen(true) }, sheet };
}

const styles = StyleSheet.create({ terms: { paddingVertical: 6 } });
