import type { ComponentProps, ReactNode } from 'react';
import type { FieldValues } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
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
    busy?: boolean;
    wait?: ButtonWait;
    /** Sheets and dialogs. */
    children?: ReactNode;
  };

/** A whole form screen: the fields one under the other, then the button that sends them. */
export function FieldForm<Values extends FieldValues>(props: Props<Values>) {
  const { form, fields, button, onSend, busy, wait = 'spinning', children, ...page } = props;
  const state = busy ? wait : 'unchanged';
  return (
    <Page {...page} isKeyboardAware>
      <View style={styles.form}>
        <Fields form={form} fields={fields} />
        {state !== 'hidden' && (
          <CustomButtonNew
            btnText={button}
            isLoading={state === 'spinning'}
            disabled={state !== 'unchanged'}
            onBtnPress={() => void form.handleSubmit((values) => onSend(values))()}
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
  button: { paddingVertical: 12 },
});
