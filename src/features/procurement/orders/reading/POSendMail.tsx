/*
 * Draws the page for mailing an order: a sentence about the mail, a row for the document and the
 * fields for the addresses. It loads nothing, as the names in the sentence come with the route.
 * What is typed lives in a form of this page and goes when the page is unmounted.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import type { PurchaseOrderDetails } from '../../common/order';

/**
 * Picked from the order's own type, so a field renamed there fails to compile here instead of
 * going missing on the page.
 */
type Params = {
  plantWarehouseSupInfo: Pick<
    PurchaseOrderDetails,
    'plantName' | 'warehouseName' | 'businessPartnerName'
  >;
};

/** No server makes an order's PDF, or mails it. */
const nothingYet = () => undefined;

/** Where an order is to be mailed to its supplier. So far it sends and downloads nothing. */
export function POSendMail({ route }: ScreenProps<Params>) {
  // Taking fields out of undefined would throw. With `?? {}` a route without this object still
  // opens the page, and each name is then undefined.
  const { plantName, warehouseName, businessPartnerName } =
    route.params.plantWarehouseSupInfo ?? {};
  // The keys must match the names in `Fields` below. Giving both a value here means that neither
  // input starts out as undefined.
  const form = useForm({ defaultValues: { supplierEmail: '', ccMail: '' } });
  // The names go through `orText` because a template would print a missing one as the word
  // "undefined".
  return (
    <Page
      title="Send Email"
      isKeyboardAware
      isFloatBottomButton
      btnText="Send"
      singleFloatBtmBtnPress={nothingYet}
    >
      <View style={styles.page}>
        <CustomTextNew
          text={`This email containing the purchase order PDF for Plant ${orText(plantName)}, Warehouse ${orText(warehouseName)} to ${orText(businessPartnerName)}`}
          txtStyle={styles.hint}
        />
        <Box onPress={nothingYet} style={styles.download}>
          <Icon name="picture-as-pdf" size={22} color={COLORS.red} />
          <CustomTextNew text="Download Order Details" txtStyle={styles.words} />
          <Icon name="file-download" size={22} color={COLORS.primary} />
        </Box>
        <Fields
          form={form}
          fields={[
            { name: 'supplierEmail', as: 'text', label: 'Supplier Email', required: true },
            { name: 'ccMail', as: 'lines', label: 'CC (Carbon Copy)', required: true },
          ]}
        />
      </View>
    </Page>
  );
}

/**
 * `words` takes the free width, which pushes the second icon to the far end of the row. At a
 * height of 48 a radius of 24 would already round the ends fully, so 100 leaves room for a taller
 * row.
 */
const styles = StyleSheet.create({
  page: { gap: 20, padding: 16 },
  hint: { color: COLORS.graySubText, fontSize: 13, lineHeight: 20, fontStyle: 'italic' },
  download: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 48,
    paddingHorizontal: 16,
    borderRadius: 100,
    backgroundColor: COLORS.newGray,
  },
  words: { flex: 1, color: COLORS.textNewBold, fontSize: 14, lineHeight: 20, fontWeight: '500' },
});
