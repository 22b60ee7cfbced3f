import { StyleSheet, View } from 'react-native';
import { Choice } from '@/ui/Choice';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { COLORS } from '@/ui/theme';

type Props = { isAll: boolean; disabled: boolean; onAll: () => void; onAssign: () => void };

/**
 * Begins the list while the app bar is hidden, and takes as much room as that did: no card moves away
 * from under the thumb.
 */
export const SelectionStrip = ({ isAll, disabled, onAll, onAssign }: Props) => (
  <View style={styles.strip}>
    <Choice
      label="All"
      role="checkbox"
      mark="box"
      colour={COLORS.white}
      isChosen={isAll}
      disabled={disabled}
      onPress={onAll}
    />
    <CustomButtonNew btnText="Pending" bgColor={COLORS.statusBar} onBtnPress={onAssign} />
  </View>
);

const styles = StyleSheet.create({
  // From edge to edge of a list of cards.
  strip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 60,
    marginTop: -6,
    marginHorizontal: -16,
    marginBottom: 6,
    paddingHorizontal: 16,
    backgroundColor: COLORS.primary,
  },
});
