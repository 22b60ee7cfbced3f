/*
 * Shows one routing read-only: its category, the number of approvers needed and their names.
 * Everything comes from the item in the route's parameters, and nothing is loaded here. The edit
 * button hands that same item to the form, and is left out while the item is out of reach.
 */
import { StyleSheet, View } from 'react-native';
import { asList } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useIsOutOfReach } from '@/patterns/loading/outOfReach';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { Facts } from '@/ui/Facts';
import { PersonRow } from '@/ui/PersonRow';
import type { DocumentRouteApprover, DocumentRouting } from '../records';

type Params = { item: DocumentRouting; title: string };

export function DocRouteDetails({ route, navigation }: ScreenProps<Params>) {
  const { item, title = 'Document Routing' } = route.params;
  // A change without an answer may be done: these are then the old values.
  const isOutOfReach = useIsOutOfReach(item);
  // Has to stay below the hook, which must run in every render, even one without an item.
  if (!item) return <NoRecord title={title} />;

  // With popFrom 2 a finished save closes this screen along with the form, as its item would still
  // hold the values from before the change.
  const edit = () =>
    navigation.navigate('DocRouteCreate', { item, title: 'Document Route Edit', popFrom: 2 });
  const approvers = (
    <View style={styles.approvers}>
      {asList<DocumentRouteApprover>(item.docRoutingList).map(({ strApproverName }, at) => (
        <PersonRow key={at} name={strApproverName} />
      ))}
    </View>
  );

  return (
    <Page
      title={title}
      bar={isOutOfReach ? undefined : { alterIcon: 'edit', alterIconPress: edit }}
    >
      <Facts
        style={styles.facts}
        facts={[
          { label: 'CATEGORY', value: item.strDocCategoryName },
          { label: 'NUMBER OF APPROVER', value: item.intMinApproverCount },
          { label: 'APPROVER', value: approvers },
        ]}
      />
    </Page>
  );
}

const styles = StyleSheet.create({
  facts: { paddingTop: 8, paddingHorizontal: '5%' },
  approvers: { alignSelf: 'stretch', gap: 12, paddingTop: 10 },
});
