/*
 * Draws a receipt and prints it as a picture of what was drawn. `usePaper` gives out a ref that
 * belongs on `FuelReceipt`, and its `print` captures that view and passes the picture to the
 * printer. The receipt must therefore be mounted when `print` is called.
 */
import { useRef, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { captureForPaper } from '@/platform/capture';
import { PocketPrinter } from '@/platform/printer';
import { NotPrinted, PAPER_DOTS } from '@/platform/printer/types';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import type { Receipt } from './receipt';

/** The block that stands on the screen as it comes out of the printer. */
export const FuelReceipt = ({ receipt, ref }: { receipt: Receipt; ref: Ref<View> }) => (
  <View ref={ref} collapsable={false} style={styles.paper}>
    <CustomTextNew text={receipt.title} txtStyle={styles.title} />
    <View style={styles.rule} />
    {receipt.lines.map(([label, value]) => (
      <View key={label} style={styles.line}>
        <CustomTextNew text={label} txtStyle={[styles.text, styles.label]} />
        <CustomTextNew text={value} txtStyle={[styles.text, styles.value]} />
      </View>
    ))}
    <CustomTextNew text="Powered by Vusk Resource" txtStyle={styles.footer} />
  </View>
);

const UNKNOWN = 'Printing did not work';

/** The `ref` of a receipt on view, and the way to print it. If that fails, it answers why. */
export function usePaper() {
  // The receipt's outer view sets `collapsable={false}`, because Android may otherwise flatten a
  // plain View away and leave nothing to capture.
  const paper = useRef<View>(null);
  // Failures are returned and not thrown: undefined means printed, a text is the reason to show.
  async function print() {
    try {
      if (!paper.current) return UNKNOWN;
      await PocketPrinter.print(await captureForPaper(paper.current, PAPER_DOTS));
      return undefined;
    } catch (reason) {
      // Only a `NotPrinted` carries words for the user. Any other error, such as one from the
      // capture, gets the general text.
      return reason instanceof NotPrinted ? reason.message : UNKNOWN;
    }
  }
  return { paper, print };
}

const styles = StyleSheet.create({
  paper: { gap: 5, padding: 15, backgroundColor: COLORS.white },
  title: {
    color: COLORS.black,
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '700',
    textAlign: 'center',
  },
  rule: { height: 1, marginTop: 5, marginBottom: 5, backgroundColor: COLORS.graySubText },
  line: { flexDirection: 'row' },
  text: { color: COLORS.black, fontSize: 14.5, lineHeight: 21, fontWeight: '500' },
  label: { flex: 0.4, minWidth: 102 }, // the longest fits one line
  value: { flex: 1 },
  footer: {
    marginTop: 5,
    color: COLORS.black,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '500',
    textAlign: 'center',
  },
});
