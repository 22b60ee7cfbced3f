import { useEffect, useState, type ComponentType, type ReactElement, type ReactNode } from 'react';
import { useForm, type DefaultValues, type FieldValues, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Choices } from '@/patterns/forms/useOptions';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { RemoveButton } from '@/ui/Entries';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import type { Placed, Placing } from './usePlacing';

/** Each card has a form of its own, so that a typed digit redraws that card alone. */
export type InputsProps<Line, Typed extends FieldValues> = {
  line: Line;
  form: UseFormReturn<Typed>;
};

type CardLook<Line, Typed extends FieldValues> = {
  /** What stands on a card under the line's name. */
  Inputs: ComponentType<InputsProps<Line, Typed>>;
  /** At the name's right. */
  beside?: (line: Line) => ReactNode;
};

type Props<Line, Typed extends FieldValues> = CardLook<Line, Typed> & {
  /** The pick list of the references, and whatever narrows it. Without one, single lines come first. */
  reference?: ReactElement;
  /** Links to what is known of the reference. Without a list, its lines are not counted either. */
  details?: readonly { text: string; onPress: () => void }[];
  /** Stands under these links: more facts, and whatever narrows the lines. */
  narrowing?: ReactNode;
  /** The chosen reference's lines, or those that were searched for. Missing until there is an answer. */
  lines: readonly Line[] | undefined;
  placing: Placing<Line, Typed>;
  /** The pick list of single lines, and what is said of one that is placed already. */
  single: Partial<Pick<Choices, 'searchText' | 'setSearchText' | 'busy'>> & {
    label: string;
    placholder?: string;
    twice: string;
  };
};

/**
 * The body of a screen that takes lines over from a reference document: all at once, or one by one.
 * It scrolls by itself, so its frame needs `isScrollView={false}`.
 */
export function PlacedLines<Line extends DropDownOption, Typed extends FieldValues>(
  props: Props<Line, Typed>,
) {
  const { reference, details, narrowing, lines = [], placing, single, Inputs, beside } = props;
  const total = `Total Item ${lines.length}`;
  // A search without matches has to stay, or it could not be changed. Nor may its list close as the
  // text is emptied, before the first lines are back.
  const isSearched = Boolean(single.searchText || (single.busy && props.lines));
  // Once all lines are placed, none is picked any more.
  const [timesAll, setTimesAll] = useState(0);
  const singleLine = <SingleLine key={timesAll} {...props} />;
  function placeAll() {
    placing.placeAll(lines);
    setTimesAll(timesAll + 1);
  }
  const head = (
    <View style={styles.head}>
      {reference ?? singleLine}
      {details && (
        <View style={styles.details}>
          {details.map((link) => (
            <TextLink key={link.text} icon="info-outline" {...link} />
          ))}
          <CustomTextNew text={total} txtStyle={styles.total} />
        </View>
      )}
      {narrowing}
      {lines.length > 0 && (
        <View style={[styles.line, styles.panel]}>
          <View style={styles.wide}>
            <BlockHead title={total} hint="Place all items for purchase order" />
          </View>
          <CustomButtonNew btnText="Place All" onBtnPress={placeAll} />
        </View>
      )}
      {reference && (lines.length > 0 || isSearched) && singleLine}
    </View>
  );
  return (
    <CustomFlatList
      data={placing.placed}
      sought={placing.sought}
      keyOf={({ id }) => id}
      headerComponent={head}
      RenderItems={({ item }) => (
        <LineCard
          placed={item}
          onRemove={() => placing.remove(item.id)}
          Inputs={Inputs}
          beside={beside}
        />
      )}
      contentContainerStyle={styles.list}
    />
  );
}

function SingleLine<Line extends DropDownOption, Typed extends FieldValues>(
  props: Props<Line, Typed>,
) {
  const { twice, ...list } = props.single;
  const form = useForm<{ productItem: DropDownOption }>();
  function place(line: Line) {
    form.setValue('productItem', line);
    if (!props.placing.place(line)) showToast(twice, 'warning');
  }
  return (
    <CustomDropDownNew
      {...list}
      name="productItem"
      control={form.control}
      data={props.lines}
      onChange={place}
    />
  );
}

type CardProps<Line, Typed extends FieldValues> = CardLook<Line, Typed> & {
  placed: Placed<Line, Typed>;
  onRemove: () => void;
};

function LineCard<Line extends DropDownOption, Typed extends FieldValues>(
  props: CardProps<Line, Typed>,
) {
  const { placed, onRemove, Inputs, beside } = props;
  const { line, typed } = placed;
  // A card that has scrolled far out of view is gone, and begins again from `typed`.
  const form = useForm<Typed>({ defaultValues: typed as DefaultValues<Typed> });
  useEffect(
    () =>
      form.subscribe({
        formState: { values: true },
        callback: ({ values }) => void Object.assign(typed, values),
      }),
    [form, typed],
  );
  return (
    <Card role="group" aria-label={line.label} style={styles.card}>
      <View style={styles.name}>
        <RemoveButton name={line.label} onPress={onRemove} />
        <CustomTextNew text={line.label} txtStyle={styles.title} />
        {beside?.(line)}
      </View>
      <Inputs line={line} form={form} />
    </Card>
  );
}

/** Stands `beside` a line's name, and leads nowhere. */
export const lineArrow = () => <Icon name="chevron-right" color={COLORS.graySubText} />;

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: BUTTONS_REACH + 16 },
  head: { gap: 16, paddingTop: 20, paddingBottom: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  wide: { flex: 1 },
  // On a narrow phone what stands at the right takes a line of its own.
  details: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
  },
  total: {
    flexGrow: 1,
    flexShrink: 1,
    color: COLORS.graySubText,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'right',
  },
  panel: { padding: 12, borderRadius: 8, backgroundColor: COLORS.newGray },
  card: { gap: 10, paddingTop: 6 },
  name: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
});
