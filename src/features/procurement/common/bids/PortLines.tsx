/*
 * Shows the ports of one bid line in two ways: as a read table whose columns the caller supplies,
 * and as rows of inputs bound to a form. The typed rows keep no state here: they live in the form
 * under the line's position, and are counted and searched through `typedPortsOf`, which gives a
 * line with nothing typed one row. A picked port passes a check for duplicates before it is
 * written. A new row is written to the form too, which raises the watched count and so draws it.
 */
import { useWatch, type UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import type { Choices } from '@/patterns/forms/useOptions';
import { TextLink } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { FieldLabel } from '@/ui/fields/fieldParts';
import type { DropDownOption } from '@/ui/fields/options';
import { Icon } from '@/ui/Icon';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { typedPortsOf, type ForeignBidValues } from './bodies';
import type { PortRate } from './records';

type PortColumn = {
  title: string;
  /** With the screen's own currency, and its own word for a missing value. */
  text: (port: PortRate) => string;
  isRight?: boolean;
  maxLines?: number;
};

/**
 * Passing `notes` changes the layout of the whole table: each port's row is shaded and spaced,
 * even one for which it returns no lines.
 */
type ShownProps = {
  ports: readonly PortRate[] | undefined;
  columns: readonly PortColumn[];
  /** Lines in grey italics over a port's row, which is then shaded. */
  notes?: (port: PortRate) => readonly string[];
};

/** The ports of a bid's line, read. The head shows without ports, too. */
export function PortLines({ ports, columns, notes }: ShownProps) {
  // Head and rows come from the same function, so a column has the same place, width and alignment
  // in both. Called without a port it gives the titles.
  const cells = (port?: PortRate) =>
    columns.map(({ title, text, isRight, maxLines }, at) => (
      <View key={at} style={styles.wide}>
        <CustomTextNew
          text={port ? text(port) : title}
          numberOfLines={maxLines}
          txtStyle={[port ? styles.cell : styles.title, isRight && styles.right]}
        />
      </View>
    ));
  return (
    <View>
      <View style={[styles.row, styles.shaded]}>{cells()}</View>
      <Lines>
        {asList<PortRate>(ports).map((port, at) => (
          <View key={at} style={notes && styles.noted}>
            {notes?.(port).map((note, place) => (
              <CustomTextNew key={place} text={note} txtStyle={styles.note} />
            ))}
            <View style={[styles.row, notes && styles.shaded]}>{cells(port)}</View>
          </View>
        ))}
      </Lines>
    </View>
  );
}

type TypedProps = {
  /**
   * Holds the whole bid; the rows here write only below `lines.<at>.ports`.
   */
  form: UseFormReturn<ForeignBidValues>;
  /** The line's position in the bid. */
  at: number;
  /** The code in the rates' label. */
  currency: string;
  /** Without them the line has one row, whose port cannot be chosen. */
  choices?: Choices;
  /** The line in the bid that this one replaces: what is typed replaces its rates, too. */
  before?: NonNullable<ForeignBidValues['lines']>[number];
};

/** The ports of a bid's line, typed. A port stands once on a line; a row is never removed. */
export function TypedPortLines({ form, at, currency, choices, before }: TypedProps) {
  const { control } = form;
  // A function, not a value: a change of port or rate alone does not redraw this component, so a
  // list kept from the last render could be out of date when a port is picked.
  const rows = () => typedPortsOf(form.getValues(), at);
  // Only the number of rows is watched, so typing a rate does not redraw them all. It is at least
  // 1, as `typedPortsOf` gives `[{}]` for a line without ports.
  const count = useWatch({ control, compute: (typed) => typedPortsOf(typed, at).length });

  function handlePortNameChange(row: number, picked: DropDownOption) {
    // Looks through all rows, this one included, so a row's own port also counts as taken. Ports
    // are compared by value, not by label; rows without a port match nothing.
    const isTaken = rows().some(({ port }) => port?.value === picked.value);
    // A refused pick leaves the form as it was. An accepted one sets the port alone, so a rate or
    // remark already typed in the row stays.
    if (isTaken) showToast('Port already exists!', 'warning');
    else form.setValue(`lines.${at}.ports.${row}.port`, picked);
  }

  // Writes just past the last row. On an untouched line `count` is 1, so the new row lands at
  // index 1 though index 0 may hold nothing yet; `typedPortsOf` reads such a gap as an empty row,
  // and the count becomes 2. The empty rate keeps the row from counting as half filled.
  const handleAddMore = () => form.setValue(`lines.${at}.ports.${count}`, { rate: '' });

  // Rows can be keyed by index because they are only added at the end. The earlier bid's rates are
  // matched by row as well, not by port, so its ports must come in the same order as the rows.
  // Emptying the dropdown stores `null`, which frees that port for another row.
  return (
    <View style={styles.typed}>
      {Array.from({ length: count }, (_, row) => (
        <View key={row} role="group" aria-label={`Port ${row + 1}`} style={styles.port}>
          <Icon name="place" size={20} color={COLORS.primary} />
          <View style={styles.inputs}>
            {choices ? (
              <CustomDropDownNew
                {...choices}
                name={`lines.${at}.ports.${row}.port`}
                control={control}
                label="Port"
                onChange={(picked) => handlePortNameChange(row, picked)}
                onEmpty={() => form.setValue(`lines.${at}.ports.${row}.port`, null)}
              />
            ) : (
              <FieldLabel label="Port" />
            )}
            <FigureInput
              name={`lines.${at}.ports.${row}.rate`}
              control={control}
              label={`Rate (${currency})`}
              placeholder="0.00"
              proposed={before?.ports?.[row]?.rate}
            />
            <CustomInputNew
              name={`lines.${at}.ports.${row}.remarks`}
              control={control}
              label="Description"
              placeholder="Port Description"
            />
          </View>
        </View>
      ))}
      {choices && <TextLink text="+ Add More port" onPress={handleAddMore} />}
    </View>
  );
}

/**
 * `row` and `note` share a horizontal padding of 12, so that notes start level with the first
 * column.
 */
const styles = StyleSheet.create({
  wide: { flex: 1 },
  row: { flexDirection: 'row', gap: 12, paddingVertical: 8, paddingHorizontal: 12 },
  shaded: { borderRadius: 8, backgroundColor: COLORS.newGray },
  title: { color: COLORS.graySubText, fontSize: 13, lineHeight: 18, fontWeight: '600' },
  cell: { color: COLORS.textNewBold, fontSize: 14, lineHeight: 20 },
  right: { textAlign: 'right' },
  noted: { gap: 2, paddingVertical: 8 },
  note: { paddingHorizontal: 12, color: COLORS.graySubText, fontSize: 13, fontStyle: 'italic' },
  typed: { gap: 14 },
  port: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    paddingBottom: 16,
    borderWidth: 1,
    borderColor: COLORS.iconGrayBackground,
    borderRadius: 8,
  },
  inputs: { flex: 1, gap: 16 },
});
