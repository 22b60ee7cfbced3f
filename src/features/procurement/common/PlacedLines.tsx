import { useEffect, useState, type ComponentType, type ReactElement, type ReactNode } from 'react';
import { useForm, useWatch, type FieldValues, type Path } from 'react-hook-form';
import type { DefaultValues, PathValue, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Choices } from '@/patterns/forms/useOptions';
import { BlockHead, TextLink } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { RemoveButton } from '@/ui/Entries';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { GuardedInput, type Guard } from '@/ui/fields/GuardedInput';
import type { DropDownOption } from '@/ui/fields/options';
import { BUTTONS_REACH } from '@/ui/frame/BottomButtons';
import { Icon } from '@/ui/Icon';
import { IconButton } from '@/ui/IconButton';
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
  /** The chosen reference's lines, or those that were searched for. */
  lines: readonly Line[];
  placing: Placing<Line, Typed>;
  /** The pick list of single lines, and what is said of one that is placed already. */
  single: { label: string; twice: string } & Pick<Choices, 'searchText' | 'setSearchText'>;
};

/**
 * The body of a screen that takes lines over from a reference document: all at once, or one by one.
 * It scrolls by itself, so its frame needs `isScrollView={false}`.
 */
export function PlacedLines<Line extends DropDownOption, Typed extends FieldValues>(
  props: Props<Line, Typed>,
) {
  const { reference, details, narrowing, lines, placing, single, Inputs, beside } = props;
  const total = `Total Item ${lines.length}`;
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
        <View style={styles.wrapping}>
          {details.map((link) => (
            <TextLink key={link.text} icon="info-outline" {...link} />
          ))}
          <CustomTextNew text={total} txtStyle={[styles.right, styles.total]} />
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
      {/* A search without matches has to stay, or it could not be changed. */}
      {reference && (lines.length > 0 || Boolean(single.searchText)) && singleLine}
    </View>
  );
  return (
    <CustomFlatList
      data={placing.placed}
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

/** What the reference says of a line, on a grey band. */
export const LineFacts = ({ label, text }: { label: string; text: string }) => (
  <View style={[styles.wrapping, styles.facts]}>
    <CustomTextNew text={label} subTxt />
    <CustomTextNew text={text} txtStyle={[styles.right, styles.fact]} />
  </View>
);

type QuantityProps<Typed extends FieldValues> = {
  form: UseFormReturn<Typed>;
  name: Path<Typed>;
  label: string;
  refuse?: Guard;
  isRequired?: boolean;
  /** What "Make All" writes. Without it there is neither that link nor the reset. */
  all?: string;
  /** Further buttons at the right. */
  children?: ReactNode;
};

/** A placed line's quantity, capped as it is typed. */
export function QuantityInput<Typed extends FieldValues>(props: QuantityProps<Typed>) {
  const { form, name, label, refuse, isRequired, all, children } = props;
  const text: unknown = useWatch({ control: form.control, name });
  const write = (to: string) => form.setValue(name, to as PathValue<Typed, Path<Typed>>);
  return (
    <View style={styles.quantity}>
      <GuardedInput
        name={name}
        label={label}
        refuse={refuse}
        rules={{ required: isRequired }}
        control={form.control}
        keyboardType="numeric"
        inputMainStyle={styles.wide}
      />
      {all !== undefined && (
        <View style={styles.all}>
          {text === all ? (
            <IconButton name="restart-alt" label="Reset" onPress={() => write('0')} />
          ) : (
            <TextLink text="Make All" onPress={() => write(all)} />
          )}
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: BUTTONS_REACH + 16 },
  head: { gap: 16, paddingTop: 20, paddingBottom: 8 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  wide: { flex: 1 },
  // On a narrow phone what stands at the right takes a line of its own.
  wrapping: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 8,
  },
  right: { flexGrow: 1, flexShrink: 1, fontSize: 14, lineHeight: 20, textAlign: 'right' },
  total: { color: COLORS.graySubText },
  panel: { padding: 12, borderRadius: 8, backgroundColor: COLORS.newGray },
  facts: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: COLORS.newGray,
  },
  fact: { color: COLORS.textNewBold, fontWeight: '500' },
  card: { gap: 10, paddingTop: 6 },
  name: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, color: COLORS.textNewBold, fontSize: 15, lineHeight: 22, fontWeight: '600' },
  quantity: { flexDirection: 'row', alignItems: 'flex-end', gap: 4 },
  // As wide for the link as for the icon, so that the field does not jump under the thumb.
  all: { minWidth: 76, height: 44, alignItems: 'center', justifyContent: 'center' },
});
