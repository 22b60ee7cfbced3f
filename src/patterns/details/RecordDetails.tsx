import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Facts, type Fact } from '@/ui/Facts';
import type { Action } from '../acting/useAction';
import { Page } from '../Page';
import { useOpen, type To } from '../screens';

type Props = ComponentProps<typeof Page> & {
  facts: readonly Fact[];
  values?: ComponentProps<typeof Facts>['values'];
  above?: ReactNode;
  /** What the pencil in the app bar opens. Give it, and `remove`, only while they are allowed. */
  edit?: To;
  /** What the bin in the app bar does. It shows no wait, unless `bar` has `isLoading`. */
  remove?: Action;
};

/** A whole details screen: one record's facts, with `children` below them. */
export function RecordDetails(props: Props) {
  const { facts, values, above, edit, remove, bar, children, ...page } = props;
  const open = useOpen();
  const buttons = {
    ...(edit && !remove?.busy && { alterIcon: 'edit', alterIconPress: () => open(edit) }),
    ...(remove && { deleteIcon: 'delete', deleteIconPress: () => remove.run() }),
  };
  return (
    <Page {...page} bar={{ ...buttons, ...bar }} contentContainerStyle={styles.page}>
      {above}
      <Facts facts={facts} values={values} />
      {children}
      {remove?.dialog}
    </Page>
  );
}

const styles = StyleSheet.create({ page: { paddingHorizontal: 16, paddingTop: 6 } });
