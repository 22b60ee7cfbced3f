/*
 * Shows the people of a form's draft under a heading, with a button that opens the picker. It
 * keeps no list of its own: the lines are read from the draft, and a removal is written straight
 * back to it. What the picker adds reaches this section through the same draft.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import type { ChosenPeople } from './chosen';

type Props = {
  /**
   * The form's draft together with `open`, which leads to the picker's screen. It comes from
   * `useChosenPeople`.
   */
  people: ChosenPeople;
  heading: string;
  /** The words that open the picker. */
  add: string;
};

/** A form's section with the chosen colleagues, each of whom can be taken out again. */
export function ChosenPeopleField({ people, heading, add }: Props) {
  return (
    <View>
      <View style={styles.line}>
        <CustomTextNew text={heading} role="heading" txtStyle={styles.heading} />
        <Box aria-label={add} onPress={people.open} style={styles.add}>
          <Icon name="add" size={20} color={COLORS.primary} />
          <CustomTextNew text={add} txtColor={COLORS.primary} txtWeight="600" />
        </Box>
      </View>
      {people.lines.map((person) => {
        // Gives, for example, "No. 8 [8]". If the name part comes out empty, the outer trim takes
        // off the blank before the bracket and leaves "[8]". The remove button speaks the same
        // text, so that namesakes can be told apart by ear too.
        const name = `${trimmed(person.EmployeeName)} [${person.EmployeeId}]`.trim();
        return (
          <View key={person.EmployeeId} style={[styles.line, styles.person]}>
            <IconButton
              removes
              name="remove-circle-outline"
              label={`Remove ${name}`}
              color={COLORS.absent}
              onPress={() => people.remove(person)}
              style={styles.remove}
            />
            <View style={styles.texts}>
              <CustomTextNew text={name} txtColor={COLORS.textNewBold} txtWeight="500" />
              <CustomTextNew text={person.DesignationName} subTxt txtSize={13} />
            </View>
          </View>
        );
      })}
    </View>
  );
}

/**
 * `line` serves both the heading's row and the rows of people. The `flex: 1` in `texts` makes a
 * long name wrap within the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  heading: { flex: 1, color: COLORS.textNewBold, fontSize: 16, fontWeight: '600' },
  add: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, paddingLeft: 12 },
  person: { paddingVertical: 6, borderTopWidth: 1, borderColor: COLORS.newGray },
  remove: { marginLeft: -10 },
  texts: { flex: 1, gap: 2 },
});
