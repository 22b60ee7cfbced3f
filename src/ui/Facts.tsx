import { Fragment, isValidElement, type ReactElement } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { Box } from './Box';
import { CustomTextNew } from './CustomTextNew';
import { Icon } from './Icon';
import { COLORS } from './theme';

export type Fact = {
  icon?: string;
  label: string;
  /** The number 0 is shown. Words for a missing value are the screen's: `orNA(value)`. */
  value: string | number | ReactElement | null | undefined;
  /** Stands at the label's right: a status chip. */
  badge?: ReactElement;
  /** False leaves the row out. */
  when?: boolean;
  /** Begins a new section with this row. */
  heading?: string;
  /** Makes the value a link. */
  onPress?: () => void;
};

type Props = {
  facts: readonly Fact[];
  /** Where a value stands: under or over its label; or in closer rows, at the right end or `in a column`. */
  values?: 'under' | 'over' | 'beside' | 'in a column';
  /** How much of the width the labels take, where the values stand in a column. */
  labelShare?: keyof typeof LABELS;
  style?: StyleProp<ViewStyle>;
};

const LABELS = StyleSheet.create({
  '35%': { width: '35%' },
  '40%': { width: '40%', minWidth: 116 }, // on a narrow phone "Freight/Transport" stays whole
});

/** The facts of a record, one in each row. */
export function Facts({ facts, values = 'under', labelShare = '35%', style }: Props) {
  const shown = facts.filter(({ when }) => when !== false);
  return (
    <View style={style}>
      {shown.map((fact, at) => (
        <Fragment key={at}>
          <CustomTextNew text={fact.heading} role="heading" txtStyle={styles.heading} />
          <FactRow
            fact={fact}
            values={values}
            labelShare={labelShare}
            last={at === shown.length - 1 || Boolean(shown[at + 1]?.heading)}
          />
        </Fragment>
      ))}
    </View>
  );
}

type RowProps = Required<Pick<Props, 'values' | 'labelShare'>> & { fact: Fact; last: boolean };

function FactRow({ fact, values, labelShare, last }: RowProps) {
  const beside = values !== 'under' && values !== 'over';
  const inColumn = values === 'in a column';
  const { icon, label, value, badge, onPress } = fact;
  const caption = (
    <CustomTextNew
      text={label}
      txtStyle={[styles.label, beside && styles.labelBeside, inColumn && LABELS[labelShare]]}
    />
  );
  return (
    <Box onPress={onPress} style={styles.row}>
      {icon ? (
        <View style={beside ? styles.smallIcon : styles.icon}>
          <Icon name={icon} size={20} color={COLORS.graySubText} />
        </View>
      ) : null}
      <View
        style={[
          styles.texts,
          beside && styles.beside,
          values === 'over' && styles.over,
          !last && styles.separated,
        ]}
      >
        {badge ? (
          <View style={styles.badged}>
            {caption}
            {badge}
          </View>
        ) : (
          caption
        )}
        <View
          style={[beside ? styles.placeBeside : styles.placeUnder, inColumn && styles.placeColumn]}
        >
          {isValidElement(value) ? (
            value
          ) : (
            <CustomTextNew
              text={typeof value === 'number' ? String(value) : value}
              txtStyle={[
                styles.value,
                beside && styles.valueBeside,
                inColumn && styles.valueColumn,
                onPress && styles.link,
              ]}
            />
          )}
        </View>
      </View>
    </Box>
  );
}

const styles = StyleSheet.create({
  heading: {
    paddingTop: 16,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.offDay,
    fontSize: 14,
    fontWeight: '600',
  },
  row: { flexDirection: 'row', alignItems: 'flex-start', gap: 14 },
  icon: { marginTop: 13, padding: 10, borderRadius: 20, backgroundColor: COLORS.newGray },
  smallIcon: { marginTop: 10 },
  texts: { flex: 1, gap: 2, paddingVertical: 12 },
  beside: { flexDirection: 'row', gap: 16, paddingVertical: 10 },
  over: { flexDirection: 'column-reverse' },
  separated: { borderBottomWidth: 1, borderBottomColor: COLORS.iconGrayBackground },
  label: { color: COLORS.graySubText, fontSize: 13, lineHeight: 18 },
  badged: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 18,
  },
  labelBeside: { maxWidth: '50%', fontSize: 14, lineHeight: 20 },
  placeUnder: { minHeight: 22, alignItems: 'flex-start' },
  placeBeside: { flex: 1, alignItems: 'flex-end' },
  value: { maxWidth: '100%', color: COLORS.textNewBold, fontSize: 15, lineHeight: 22 },
  valueBeside: { fontSize: 14, lineHeight: 20, fontWeight: '500', textAlign: 'right' },
  placeColumn: { alignItems: 'flex-start' },
  valueColumn: { textAlign: 'left' },
  link: { color: COLORS.blue, textDecorationLine: 'underline' },
});
