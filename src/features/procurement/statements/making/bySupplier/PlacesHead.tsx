/*
 * Draws the top of a supplier-wise statement: a hint, two places and the notes field. A held place
 * becomes a card filled with what the caller's `factsOf` returns, and a free one becomes a button
 * that leads to the caller's picker. It keeps no state: holders come from outside, and the notes
 * go into the caller's form.
 */
import type { ComponentProps } from 'react';
import type { Control, Path } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine } from '@/ui/DocumentCard';
import { CustomInputNew } from '@/ui/fields/CustomInputNew';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { ordinalOf, PlaceCard, PlaceCards } from '../../parts/PlaceCard';
import type { PlaceHolder } from '../../records';
import type { GridValues } from './grid';
import type { Holders, PlaceNo } from './places';

/**
 * `holder` and `isFirst` are left out because the facts are spread after them on the card and
 * could otherwise override them.
 */
type CardFacts = Omit<ComponentProps<typeof PlaceCard>, 'holder' | 'isFirst'>;

/**
 * Generic so that a screen can pass the control of a form with more fields than the grid's. For
 * such a type the compiler cannot resolve the path of the notes, which is why the name is cast; if
 * the field is renamed, that cast will not complain.
 */
type Props<Values extends GridValues> = {
  holders: Holders;
  control: Control<Values>;
  factsOf: (holder: PlaceHolder, place: PlaceNo) => CardFacts;
  /** Opens the picker. */
  onChoose: (place: PlaceNo) => void;
};

const HINT =
  'Please select two suppliers for confirmation. Your choices will go an approval process.';

/** How a supplier-wise statement begins: the two places, each held or on offer, and the notes. */
export function PlacesHead<Values extends GridValues>(props: Props<Values>) {
  const { holders, control, factsOf, onChoose } = props;

  // The second place opens its picker only when the first is held. The first can be chosen at any
  // time.
  function choose(place: PlaceNo) {
    if (place === 2 && !holders[0]) showToast('Add 1st place supllier first.', 'warning');
    else onChoose(place);
  }

  return (
    <>
      <View>
        <CardLine as="small" text={HINT} />
        <PlaceCards>
          {([1, 2] as const).map((place) => {
            // Places count from 1 and holders from 0.
            const holder = holders[place - 1];
            const isFirst = place === 1;
            return holder ? (
              <PlaceCard
                key={place}
                holder={holder}
                isFirst={isFirst}
                {...factsOf(holder, place)}
              />
            ) : (
              <FreePlace key={place} isFirst={isFirst} onPress={() => choose(place)} />
            );
          })}
        </PlaceCards>
      </View>
      <CustomInputNew
        control={control}
        name={'approvalNotes' as Path<Values>}
        label="Recommendation Notes"
        multiline
      />
    </>
  );
}

/**
 * Takes part in the same row as the cards, so a held and a free place can stand side by side.
 */
const FreePlace = ({ isFirst, onPress }: { isFirst: boolean; onPress: () => void }) => (
  <Box onPress={onPress} aria-label={`${ordinalOf(isFirst)} Place, Add Choice`} style={styles.free}>
    <Icon name="add-circle-outline" size={30} color={COLORS.primary} />
    <CardLine as="title" text={`${ordinalOf(isFirst)} Place`} />
    <CustomTextNew text="Add Choice" txtColor={COLORS.primary} txtWeight="600" />
  </Box>
);

const styles = StyleSheet.create({
  free: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 140,
    marginTop: 10,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.primary,
    borderRadius: 8,
  },
});
