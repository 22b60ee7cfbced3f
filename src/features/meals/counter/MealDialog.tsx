/*
 * Draws the dialog that follows a scan: first the question how many meals to take, then what came
 * of it. It holds no state of its own; the caller passes the form, the number pending, the `take`
 * action and the result, and the presence of a result switches the view. A chosen quantity leaves
 * through `take.run`, and the reply comes back as `result`. Hiding and closing are separate
 * callbacks, because only closing ends the matter.
 */
import type { UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Action } from '@/patterns/acting/useAction';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { notAbove, notBelowZero } from '@/ui/fields/figures';
import { amountOf, orText } from '@/ui/format/fallbacks';
import { Held } from '@/ui/frame/Held';
import { dialogLook } from '@/ui/layers/Dialog';
import { Layer } from '@/ui/layers/Layer';
import { COLORS, SIZES } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import type { MealTakeReply } from '../operations';

/**
 * Text, as it is typed; `send` makes a number of it.
 */
export type MealForm = { mealCount: string };

/** Without an answer nobody knows how many were taken. */
export type MealResult = MealTakeReply & { isUnknown?: true };

type Question = {
  form: UseFormReturn<MealForm>;
  /** How many may be taken. */
  pending: number;
  /**
   * Its `busy` holds the input and drives the button, so the quantity cannot change while a
   * request is under way.
   */
  take: Action<[quantity: number]>;
  onClose: () => void;
};

type Props = Question & {
  open: boolean;
  /** The back key hides the dialog, and ends nothing. */
  onHide: () => void;
  /** What came of it. Until then the dialog asks how many. */
  result: MealResult | undefined;
};

/**
 * What is left after `open`, `onHide` and `result` is exactly what the question needs. An old
 * result must be cleared before a new question, or it would cover it.
 */
export const MealDialog = ({ open, onHide, result, ...question }: Props) => (
  <Layer open={open} onClose={onHide} label="Meals" style={dialogLook.backdrop}>
    <View style={[dialogLook.box, styles.box]}>
      {result ? <Result {...result} onClose={question.onClose} /> : <HowMany {...question} />}
    </View>
  </Layer>
);

/**
 * `half` lets the button share a row with another; a `wide` one stands alone and goes without it.
 */
export const CloseButton = ({ onPress, wide }: { onPress: () => void; wide?: boolean }) => (
  <CustomButtonNew
    btnText="Close"
    onBtnPress={onPress}
    bgColor={COLORS.yellow}
    btnTextStyle={styles.onYellow}
    btnstyle={!wide && styles.half}
  />
);

function HowMany({ form, pending, take, onClose }: Question) {
  // Zero pending is tested first, so nothing is sent while there is nothing to choose from. The
  // pattern then turns away every character but digits: '1.5' and '-1' are refused, '2' runs as 2.
  // An empty text would pass it, but the `required` rule stops that earlier.
  function send({ mealCount }: MealForm) {
    if (pending === 0) showToast(`Your pending meal is ${pending}`, 'warning');
    else if (/\D/.test(mealCount)) showToast('Invalid meal no', 'warning');
    else take.run(Number(mealCount));
  }

  // A single meal is taken without a question, and without a sign of the wait.
  const isWaiting = take.busy && pending > 0;
  // A figure out of range is not taken over; the field keeps the one before. With 3 pending,
  // typing 5 leaves 3 and warns, and so does -1 leave 3.
  return (
    <>
      <Held isHeld={take.busy}>
        <FigureInput
          name="mealCount"
          control={form.control}
          rules={{ required: true }}
          label="Available Meal"
          placeholder="Available Meal"
          inputMode="numeric"
          refuse={notBelowZero(
            { field: 'kept' },
            notAbove(pending, { field: 'kept', say: `Only ${pending} are left`, tone: 'warning' }),
          )}
          proposed={String(pending)}
        />
      </Held>
      <View style={styles.buttons}>
        <CloseButton onPress={onClose} />
        <CustomButtonNew
          btnText="Take"
          isLoading={isWaiting}
          disabled={isWaiting}
          onBtnPress={() => void form.handleSubmit(send)()}
          btnstyle={styles.half}
        />
      </View>
    </>
  );
}

/**
 * A part that has no tint stays undefined and gets the text's usual colour.
 */
type Tints = Partial<Record<'title' | 'day' | 'count' | 'message', string>>;

/**
 * Keyed by the reply's `autoName`. Orange leaves the message untinted, unlike Red.
 */
const TINTS: Record<string, Tints> = {
  Red: { title: COLORS.red, count: COLORS.red, message: COLORS.red },
  Orange: { title: COLORS.red, count: COLORS.red },
  Green: { title: COLORS.primary, day: COLORS.primary, count: COLORS.primary },
};

/** A failure comes here too, with whatever it has of these fields. */
function Result({ onClose, ...reply }: MealResult & { onClose: () => void }) {
  // A name that is not in the table, or none at all, gives no tints instead of failing.
  const tint = TINTS[orText(reply.autoName)] ?? {};
  // An empty day is shown as it is, since the comma is added only behind a real one.
  const day = orText(reply.mealDate);
  // Date and quantity are left out when the outcome is unknown, as a figure would claim something.
  // Otherwise a negative `autoId` such as -1 is shown as 0.
  return (
    <>
      <View style={styles.result}>
        <CustomTextNew text={reply.title} txtSize={20} txtColor={tint.title} txtAlign="center" />
        <CustomTextNew text={reply.employee} txtSize={18} txtAlign="center" />
        {!reply.isUnknown && (
          <View style={styles.figures}>
            <CustomTextNew text="Date: " />
            <CustomTextNew text={day && `${day},`} txtColor={tint.day} />
            <CustomTextNew text="Qty: " />
            <CustomTextNew
              text={String(Math.max(amountOf(reply.autoId), 0))}
              txtColor={tint.count}
            />
          </View>
        )}
        <CustomTextNew
          text={reply.message}
          txtSize={18}
          txtColor={tint.message}
          txtAlign="center"
        />
      </View>
      <CloseButton onPress={onClose} wide />
    </>
  );
}

const styles = StyleSheet.create({
  box: {
    flexShrink: 1,
    justifyContent: 'space-between',
    height: SIZES.height / 2,
    padding: 24,
  },
  buttons: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  // White on yellow could not be read.
  onYellow: { color: COLORS.textNewBold },
  result: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 10 },
  figures: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 4 },
});
