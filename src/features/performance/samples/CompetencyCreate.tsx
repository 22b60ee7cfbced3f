/*
 * Draws a form for a new competency with a list of behaviours that grows by one at each press. The
 * form holds the type, the title and the behaviour being typed, while those already added live in
 * component state. The link moves the text from the one to the other.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';

const TYPES = [
  { value: 1, label: 'Funcational' },
  { value: 2, label: 'Managerial' },
];

/** Gathers behaviours, and forgets them with the screen. Nothing opens it, and nothing saves. */
export function CompetencyCreate() {
  // The choice starts as a whole option object, not as its number, so it is one of the very
  // entries offered in `options`.
  const form = useForm({
    defaultValues: { competencyType: TYPES[0], competencyTitle: '', addBehavior: '' },
  });
  // Rows are keyed by their place when drawn. That holds because entries are only ever added at
  // the end, and it lets the same text stand twice.
  const [behaviours, setBehaviours] = useState<readonly string[]>([]);

  function addMore() {
    const behaviour = form.getValues('addBehavior');
    if (!behaviour) return showToast('Please Provide Behaviour', 'warning');
    // A new array is built from the latest state, since React would not notice a push into the old
    // one. ['Listens'] and 'Asks' give ['Listens', 'Asks'].
    setBehaviours((were) => [...were, behaviour]);
    form.setValue('addBehavior', '');
  }

  return (
    <Page title="New Competency" isKeyboardAware>
      <Card style={styles.card}>
        <Fields
          form={form}
          fields={[
            { name: 'competencyType', as: 'choice', label: 'Competency Type', options: TYPES },
            { name: 'competencyTitle', as: 'lines', label: 'Competency Title' },
          ]}
        />
      </Card>
      <Card style={styles.card}>
        <CustomTextNew text="Add Behaviors" role="heading" txtSize={16} txtWeight="600" />
        {behaviours.map((behaviour, at) => (
          <View key={at} style={styles.row}>
            <Icon name="drag-handle" color={COLORS.graySubText} />
            <View style={styles.words}>
              <CustomTextNew text={behaviour} lineHight={21} />
            </View>
          </View>
        ))}
        <View style={styles.row}>
          <Icon name="drag-handle" color={COLORS.graySubText} />
          <CustomInputNew
            name="addBehavior"
            control={form.control}
            aria-label="Behaviour"
            multiline
            inputMainStyle={styles.words}
          />
        </View>
        <TextLink text="Add More" icon="plus" onPress={addMore} />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, marginHorizontal: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  words: { flex: 1 },
});
