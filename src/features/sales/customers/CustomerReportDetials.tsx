/*
 * Shows how far a delivery has come as a vertical line of badges, coloured where the milestone is
 * reached. Everything comes from the row handed over in the route params; nothing is loaded here.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { COLORS } from '@/ui/theme';
import type { ChallanStatusRow } from './operations';

/**
 * The order here is the order on the screen. Each `flag` is a key of the row and must keep its
 * exact spelling, including the capital in `IsReceived`. `as const` keeps the flags as literal
 * types, so that the row can be indexed with them.
 */
const MILESTONES = [
  { label: 'DC Create', flag: 'isDeliveryCreate', icon: 'create' },
  { label: 'Transport Plan', flag: 'isTransportProgram', icon: 'local-shipping' },
  { label: 'Shipping DOC ready', flag: 'isShipment', icon: 'task' },
  { label: 'Shipment Completed', flag: 'isShipmentCompleted', icon: 'done-all' },
  { label: 'Gate Out', flag: 'isGetOut', icon: 'exit-to-app' },
  { label: 'Vat', flag: 'isTax', icon: 'calculate' },
  { label: 'Received', flag: 'IsReceived', icon: 'download-done' },
] as const;

/** Each milestone stands for itself: a later one may be behind the delivery before an earlier one. */
export function CustomerReportDetials({
  route,
}: ScreenProps<{ deliveryDetails: ChallanStatusRow }>) {
  const { deliveryDetails } = route.params;
  return (
    <Page title="Customer Report Details">
      <ScrollView horizontal contentContainerStyle={styles.place}>
        <View role="list">
          {MILESTONES.map(({ label, flag, icon }, at) => {
            // A flag that is absent, null or false counts as not reached, and so does every flag
            // when there is no row.
            const isReached = Boolean(deliveryDetails?.[flag]);
            // The connector belongs to the milestone below it, so the first has none and seven
            // milestones get six. `accessible` joins icon and text into one element, read out as
            // for example "Vat: not yet", since colour alone would not tell.
            return (
              <View key={flag}>
                {at > 0 && <View style={styles.connector} />}
                <View
                  accessible
                  role="listitem"
                  aria-label={`${label}: ${isReached ? 'done' : 'not yet'}`}
                  style={styles.milestone}
                >
                  <RoundBadge
                    icon={icon}
                    colour={isReached ? COLORS.primary : COLORS.iconGrayBackground}
                    tint={isReached ? COLORS.white : COLORS.movement}
                    iconSize={24}
                  />
                  <CustomTextNew text={label} txtColor={COLORS.black} />
                </View>
              </View>
            );
          })}
        </View>
      </ScrollView>
    </Page>
  );
}

/**
 * The connector is 2 wide and starts at 23, so its middle lies 24 from the left. That is the
 * centre of a badge 48 wide; another badge size needs another margin.
 */
const styles = StyleSheet.create({
  place: { padding: 20 },
  milestone: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  connector: {
    width: 2,
    height: 26,
    marginLeft: 23,
    backgroundColor: COLORS.iconGrayBackground,
  },
});
