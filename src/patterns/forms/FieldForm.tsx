import type { ComponentProps, ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Card } from '@/ui/Card';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { Page, type PageProps } from '../Page';
import { Fields } from './Fields';

/** What becomes of the button while the form is sent. `spinning` is disabled as well. */
export type ButtonWait = 'spinning' | 'disabled' | 'hidden' | 'unchanged';

type Props<Values extends FieldValues> = PageProps &
  ComponentProps<typeof Fields<Values>> & {
    button: string;
    /** Gets the values once every required field is filled. */
    onSend: (values: Values) => void;
    /** The form is on its way, and takes no entries. Missing where nothing is sent. */
    busy?: boolean;
    wait?: ButtonWait;
    /** The fields stand on a card; the button never does. */
    isOnCard?: boolean;
    /** Sheets and dialogs. */
    children?: ReactNode;
  };

/**
 * A whole form screen: the fields one under the other, then the button that sends them. The first field
 * that is missing is scrolled into view.
 */
export function FieldForm<Values extends FieldValues>(props: Props<Values>) {
  const { form, fields, button, onSend, busy = false, wait = 'spinning', ...others } = props;
  const { isOnCard, isHeld = busy, children, ...page } = others;
  const send = () => void form.handleSubmit((values) => onSend(values))();
  const state = busy ? wait : 'unchanged';
  const Frame = isOnCard ? Card : View;
  return (
    <Page {...page} form={form} isHeld={isHeld}>
      <View style={[styles.form, isOnCard && styles.aroundCard]}>
        <Frame>
          <Fields form={form} fields={fields} />
        </Frame>
        {state !== 'hidden' && (
          <CustomButtonNew
            btnText={button}
            isLoading={state === 'spinning'}
            disabled={state !== 'unchanged'}
            onBtnPress={send}
            btnstyle={styles.button}
          />
        )}
      </View>
      {children}
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { gap: 32, paddingHorizontal: '5%', paddingTop: 24 },
  aroundCard: { gap: 24, paddingHorizontal: 12, paddingTop: 0, paddingBottom: 24 },
  button: { paddingVertical: 12 },
});
