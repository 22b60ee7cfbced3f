/*
 * Shows one programme handed over by the list: its main facts on top and its expenses below.
 * Nothing is loaded here, so the screen is as fresh as the list it was opened from. The expenses
 * come from objRow, where each row becomes a block of four text lines made by linesOf.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { RecordDetails } from '@/patterns/details/RecordDetails';
import type { ScreenProps } from '@/patterns/screens';
import { BlockHead } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr, orNA, orText, plain } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { TotalBand } from '@/ui/TotalBand';
import type { MasonProgram, ProgramCosts } from './operations';

export function MasonProgramDetails({ route }: ScreenProps<{ item: MasonProgram }>) {
  const { item } = route.params;
  // A route without an item ends here, before any field of it is read.
  if (!item) return <NoRecord title="Program Details" />;
  // The title falls back to Program Details when the type has no name. The expense rows are keyed
  // by position, which holds because they are neither reordered nor edited here.
  return (
    <RecordDetails
      title={orText(item.programTypeName, 'Program Details')}
      facts={[
        { icon: 'date-range', label: 'Program Date', value: dateOr(item.programDate) },
        { icon: 'wysiwyg', label: 'Channel Id', value: orText(item.channelId) },
        { icon: 'store', label: 'Number Of Mason', value: orText(item.massonNumber) },
        { icon: 'lightbulb-outline', label: 'Total Cost', value: orText(item.totalCost) },
        { icon: 'liquor', label: 'Program Type', value: item.programTypeName },
        { icon: 'liquor', label: 'Program Venue', value: item.programVenue },
        { icon: 'person', label: 'Address', value: orNA(item.address) },
      ]}
    >
      <View style={styles.costs}>
        <BlockHead title="Item Expense Details" />
        <TotalBand texts={[`Amount BDT ${plain(item.totalCost)}`]} />
        <Lines>
          {asList<ProgramCosts>(item.objRow).map((costs, at) => (
            <View key={at} style={styles.block}>
              {linesOf(costs).map((text) => (
                <CustomTextNew key={text} text={text} txtSize={12} lineHight={19} />
              ))}
            </View>
          ))}
        </Lines>
      </View>
    </RecordDetails>
  );
}

/**
 * Each text also serves as the React key of its line, so the four must differ within a block.
 * Their fixed labels see to that even when all amounts are equal. Being a const, linesOf exists
 * only once the module has loaded, which is early enough because it is called during rendering.
 */
const linesOf = (costs: ProgramCosts) => [
  `Water Cost: ${plain(costs.mineralWaterCost)} ,  Soft Drink Cost: ${plain(costs.softDrinkCost)}`,
  `Food Cost: ${plain(costs.totalFoodCost)} , Hall Rent Cost: ${plain(costs.hallRentCost)}`,
  `Decoration Cost: ${plain(costs.decorationCost)} , Sound System Cost: ${plain(costs.soundSystemCost)}`,
  `Others Cost: ${plain(costs.othersCost)} , totalCost Cost: ${plain(costs.totalCost)}`,
];

const styles = StyleSheet.create({
  costs: { gap: 10, marginTop: 20 },
  block: { paddingVertical: 10 },
});
