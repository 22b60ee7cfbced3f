/*
 * Draws one order card and five identical line cards from the constants below, using the same
 * building blocks as a working form. Nothing is fetched or sent, and the buttons lead nowhere. The
 * form control merely holds what is picked in the dropdowns.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { chargesOf } from './lines';
import { Quantities } from './ReceivedFields';

/**
 * Serves twice: as the single option in the dropdowns and as the order whose charges are written
 * out.
 */
const ORDER = { value: 0, label: 'PO-0000' };
/**
 * chargesOf gets a number for these charges; the VAT amount and product cost are added where it is
 * called.
 */
const CHARGES = { freight: 0, grossDiscount: 0, commission: 0, othersCharge: 0 };
const LINE = { strUoMName: 'Pcs', numOrderQty: 0, numReceiveQty: 0, numRestQty: 0 };
/**
 * The numbers are React keys and also name the fields location1 to location5, so they must differ,
 * or two cards would share one choice. Their count gives "Total Item 5".
 */
const LINES = [1, 2, 3, 4, 5];

const nothing = () => undefined;

/** A mock-up of a receipt's lines. Its content is fixed, and nothing opens it. */
export function AddItemGrn() {
  const { control } = useForm();
  return (
    <Page
      title="Add Item for GRN"
      isFloatBottomButton
      btnText="Add"
      singleFloatBtmBtnPress={nothing}
      contentContainerStyle={styles.page}
    >
      <Card style={styles.card}>
        <CustomDropDownNew
          name="reference"
          label="Reference"
          placholder="Choose"
          control={control}
          rules={{ required: true }}
          data={[ORDER]}
        />
        <View style={styles.line}>
          <TextLink icon="info-outline" text="PO Details" onPress={nothing} />
          <CustomTextNew text={`Total Item ${LINES.length}`} subTxt />
        </View>
        <CardLine
          as="small"
          text={chargesOf({ ...ORDER, ...CHARGES, vatAmount: 0, productCost: 0 })}
        />
      </Card>
      {LINES.map((line) => (
        <Card key={line} style={styles.card}>
          <View style={styles.line}>
            <Icon name="highlight-off" size={22} color={COLORS.red} />
            <View style={styles.wide}>
              <CardLine as="title" text="Item name" />
            </View>
            <Icon name="chevron-right" color={COLORS.graySubText} />
          </View>
          <Quantities of={LINE} typed="" />
          <View style={styles.line}>
            <CardLine text="GRN Qty" />
            <CardLine text="0.00" />
          </View>
          <CustomDropDownNew
            name={`location${line}`}
            label="Location"
            control={control}
            data={[ORDER]}
          />
        </Card>
      ))}
    </Page>
  );
}

/**
 * The flexible style lets the item name take the room between the two icons, which keep their own
 * size.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 12 },
  card: { gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  wide: { flex: 1 },
});
