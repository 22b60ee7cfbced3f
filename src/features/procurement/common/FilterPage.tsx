import type { ReactNode } from 'react';
import type { FieldValues, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useFinish } from '@/patterns/drafts/useFinish';
import { Page } from '@/patterns/Page';
import { BlockHead } from '@/ui/blocks';
import { LoadingContainer } from '@/ui/LoadingContainer';

type Props<Values extends FieldValues> = {
  title: string;
  form: UseFormReturn<Values>;
  /** Whether anything has been chosen that narrows the list. */
  isFilled: (values: Values) => boolean;
  /** Hands the filter to its list, to which the screen then returns. */
  onView: (values: Values) => void;
  isBusy?: boolean;
  children: ReactNode;
};

/** The screen on which a list's filter is chosen. */
export function FilterPage<Values extends FieldValues>(props: Props<Values>) {
  const { title, form, isFilled, onView, isBusy = false, children } = props;
  const view = useFinish(() => {
    const values = form.getValues();
    if (!isFilled(values)) return 'Select at least one option.';
    onView(values);
    return undefined;
  }, 'warning');
  return (
    <Page
      title={title}
      pinned={<LoadingContainer isLoading={isBusy} />}
      isFloatBottomButton
      btnText="View"
      singleFloatBtmBtnPress={() => void form.handleSubmit(view)()}
    >
      <View style={styles.page}>
        <BlockHead
          title="Advanced Filter"
          hint="Select your preferred filter to view your sorted data"
        />
        {children}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ page: { gap: 20, padding: 16 } });
