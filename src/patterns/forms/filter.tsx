import { useCallback, useState } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import type { LoadOptions } from '../loading/useLoad';
import { Fields, type Field } from './Fields';

/**
 * What a filter was last asked with, the arrow's `ask`, and the options for the list that it loads.
 * The presses are counted: the same may be asked for again.
 */
export function useAsked<Filter>() {
  const [asked, setAsked] = useState<{ filter: Filter; press: number }>();
  const ask = useCallback(
    (filter: Filter) => setAsked((was) => ({ filter, press: (was?.press ?? 0) + 1 })),
    [],
  );
  const whenAsked: LoadOptions = {
    when: 'open',
    enabled: asked !== undefined,
    refresh: [asked?.press],
  };
  return [asked, ask, whenAsked] as const;
}

type Props<Values extends FieldValues> = {
  form: UseFormReturn<Values>;
  fields: readonly Field<Values>[];
  /** What the arrow does, for a screen reader. */
  label?: string;
  onAsk: (values: Values) => void;
};

/** Fields of a filter, with the round arrow that asks for what the whole form says. */
export function AskRow<Values extends FieldValues>(props: Props<Values>) {
  const { form, fields, label = 'Show', onAsk } = props;
  return (
    <View style={styles.row}>
      <View style={styles.fields}>
        <Fields form={form} fields={fields} />
      </View>
      <IconButton
        name="arrow-forward"
        label={label}
        color={COLORS.white}
        onPress={() => void form.handleSubmit((values) => onAsk(values))()}
        style={styles.arrow}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'flex-end',
    justifyContent: 'flex-end',
    gap: 12,
  },
  // Two whole dates: where there is less room, the arrow moves under them. Were they to shrink, a
  // phone would never wrap the line.
  fields: { flexGrow: 1, flexShrink: 0, flexBasis: 214, maxWidth: '100%' },
  arrow: { backgroundColor: COLORS.primary },
});
