import { isValidElement, type ReactElement, type ReactNode } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { buttonPair } from '@/ui/blocks';
import { Card } from '@/ui/Card';
import { Page, type PageProps } from '../Page';
import { useGoBack } from '../screens';
import type { ButtonWait } from './FieldForm';
import { Fields, type Field } from './Fields';

/** Fields on a card, below whatever is to stand `above` them; or anything else between the cards. */
type FormCard<Values extends FieldValues> =
  | { above?: ReactNode; fields: readonly Field<Values>[] }
  | ReactElement
  | false;

type Props<Values extends FieldValues> = PageProps & {
  form: UseFormReturn<Values>;
  cards: readonly FormCard<Values>[];
  /** At the foot of the screen. */
  button: string;
  /** A second button beside it, which leaves the form. */
  cancel?: string;
  /** False while there is nothing to send yet. */
  canSend?: boolean;
  /** Gets the values once every required field is filled. */
  onSend: (values: Values) => void;
  /** The form is on its way, and takes no entries. */
  busy: boolean;
  /** What becomes of the buttons meanwhile. Of two, none can spin. */
  wait?: Exclude<ButtonWait, 'disabled'>;
  /** Sheets and dialogs. */
  children?: ReactNode;
};

/** A form screen of more than a screenful. The first field that is missing is scrolled into view. */
export function CardForm<Values extends FieldValues>(props: Props<Values>) {
  const { form, cards, button, cancel, onSend, children, ...others } = props;
  const { canSend = true, busy, wait = 'hidden', isHeld = false, ...page } = others;
  const leave = useGoBack(page.onLeave);
  const send = () => void form.handleSubmit((values) => onSend(values))();
  const hasButtons = canSend && !(busy && wait === 'hidden');

  const spins = busy && wait === 'spinning';

  const buttons =
    cancel === undefined
      ? {
          isFloatBottomButton: hasButtons,
          btnText: button,
          singleFloatBtmBtnPress: send,
          singleFloatBtmBtnLoading: spins,
          singleFloatBtmBtnDisable: spins,
        }
      : { ...buttonPair([cancel, leave], [button, send]), isBottomDoubleButton: hasButtons };

  return (
    <Page {...page} form={form} isHeld={busy || isHeld} {...buttons}>
      <View style={styles.page}>
        {cards.map((card, at) => {
          if (card === false) return null;
          if (isValidElement(card)) return <View key={at}>{card}</View>;
          return (
            <Card key={at} style={styles.card}>
              {card.above}
              <Fields form={form} fields={card.fields} />
            </Card>
          );
        })}
      </View>
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 12, paddingBottom: 40 },
  card: { gap: 20 },
});
