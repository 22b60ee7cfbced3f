/*
 * Shows a single expense of a claim as a column of icon lines. The row comes whole in the route
 * parameters, so its facts need no request here. Only the receipt leads further: a press on its
 * link hands the file to `useOpenFile`, whose overlay has to be drawn on this page.
 */
import { StyleSheet, View } from 'react-native';
import { asText } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { isPdf } from '@/patterns/files/procurementStore';
import { useOpenFile } from '@/patterns/files/useOpenFile';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, figure, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import type { ExpenseRow } from './claim';
import { ReceiptLink } from './ExpenseLines';

export function ExpenseBillDetails({ route }: ScreenProps<{ item: ExpenseRow }>) {
  const { item } = route.params;
  const { openFile, overlay } = useOpenFile();
  // This return stands after the hook, because React needs the same hooks in the same order on
  // each render.
  if (!item) return <NoRecord title="Details" />;

  // Undefined means there is no receipt, and its line is left out. A PDF differs from other files
  // only in the caption of the link.
  const file = asText(item.attachmentLink);
  return (
    <Page title="Details">
      <Lines style={styles.page}>
        {line('today', dateOr(item.expenseDate))}
        {line('payments', `Amount BDT ${figure(item.amount)}`)}
        {line('business', `Cost Center - ${orText(item.costCenterName)}`)}
        {line('category', `Cost Element - ${orText(item.costElementName)}`)}
        {line('trending-up', `Profit Center - ${orText(item.profitCenterName)}`)}
        {file !== undefined && (
          <View style={styles.line}>
            <Icon name="attach-file" size={20} color={COLORS.graySubText} />
            <View>
              <ReceiptLink
                text={isPdf(file) ? 'Attachement.pdf' : 'Attachement'}
                onPress={() => openFile(file, 'Attachment')}
              />
            </View>
          </View>
        )}
      </Lines>
      {overlay}
    </Page>
  );
}

/**
 * A plain function and not a component, so it is called in braces and may use no hooks.
 */
const line = (icon: string, text: string) => (
  <View style={styles.line}>
    <Icon name={icon} size={20} color={COLORS.graySubText} />
    <CustomTextNew text={text} txtStyle={styles.text} />
  </View>
);

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingTop: 6 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 14, minHeight: 54, paddingVertical: 6 },
  text: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 22 },
});
