/*
 * Draws the chosen people of a form as rows, and passes a press on a row's button to the draft's
 * `remove` with that person. The rows hold no state, so a removed person disappears once the
 * caller passes new `lines`.
 */
import { StyleSheet } from 'react-native';
import type { Draft } from '@/patterns/drafts/useDraft';
import type { Person } from '@/patterns/people/chosen';
import { orText } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';

/** The people on a form, each with a mark that takes them out again. */
export const ChosenRows = ({ lines, remove }: Pick<Draft<Person>, 'lines' | 'remove'>) =>
  lines.map((person) => (
    <PersonRow
      key={person.EmployeeId}
      photo={person.intProfilePicFileUrlId}
      name={person.EmployeeName}
      lines={[orText(person.EmployeeId), person.DesignationName]}
      right={<RemoveButton name={orText(person.EmployeeName)} onPress={() => remove(person)} />}
    />
  ));

/**
 * The name goes into the label, giving "Remove Omar Faruk", so the buttons of a list can be told
 * apart.
 */
export const RemoveButton = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <IconButton
    removes
    name="close"
    label={`Remove ${name}`}
    size={20}
    color={COLORS.graySubText}
    onPress={onPress}
    style={styles.remove}
  />
);

const styles = StyleSheet.create({ remove: { marginRight: -12 } });
