/*
 * Shows one document with its heading, a preview, a menu of actions and, for a received one, a
 * sheet about its creator. The document lives in the route's params: when an action comes upon a
 * newer row, `onNews` writes it there and the page is drawn again from it. `DocDetails` only
 * guards and connects, while `Details` holds the state and the loading.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { NoRecord } from '@/patterns/details/NoRecord';
import { useRecord } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import { getEmployeeSelfDetails, type ProfileView } from '@/patterns/people/profile';
import type { ScreenProps } from '@/patterns/screens';
import { BarMenu } from '@/ui/appBar/BarMenu';
import { Facts, type Fact } from '@/ui/Facts';
import { dateOr, orNA } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { Sheet } from '@/ui/Sheet';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS, SIZES } from '@/ui/theme';
import { DocumentHead, HeadLine, Preview } from './parts';
import type { DocumentInboxRow } from './records';
import { useDocumentActions, type Role } from './useDocumentActions';

/**
 * `title` is the heading and also the role for which `useDocumentActions` picks the entries.
 */
type Params = { item: DocumentInboxRow; title?: Role; from?: 'inbox-approval' };

/**
 * The guard stands in a component without hooks, so `Details` can call its own ones
 * unconditionally and count on an item. `setParams` merges, which keeps `title` and `from` when
 * the item is replaced.
 */
export function DocDetails({ route, navigation }: ScreenProps<Params>) {
  const { item, title, from } = route.params;
  if (!item) return <NoRecord title={title ?? 'Title'} />;
  return (
    <Details {...{ item, title, from }} onNews={(now) => navigation.setParams({ item: now })} />
  );
}

function Details({
  item,
  title,
  from,
  onNews,
}: Params & { onNews: (item: DocumentInboxRow) => void }) {
  // One value for both overlays, so that the menu and the creator's sheet are never open together.
  const [shown, show] = useState<'menu' | 'creator'>();
  const close = () => show(undefined);
  const actions = useDocumentActions(item, title, {
    popFrom: 2,
    savesAs: 'file',
    closeMenu: close,
    done: { back: 1 },
    // `false` tells the actions that there was no newer row to put on view.
    show: (now) => (now ? onNews(now) : false),
  });
  const owner = useRecord(() => getEmployeeSelfDetails(item.intOwnerId), {
    again: [item.intOwnerId],
  });
  // Only a received document names its creator. The status chip needs the role 'Approval' as well,
  // and a blank status reads 'Pending' there.
  const isReceived = from === 'inbox-approval';

  return (
    <Page
      title={title ?? 'Title'}
      bar={{ isMoreIcon: true, moreIconPress: () => show('menu') }}
      contentContainerStyle={styles.page}
    >
      <DocumentHead title={item.strDocumentTitle}>
        <HeadLine text={`Category: ${trimmed(item.strDocCategoryName)}`} />
        {isReceived && (
          <View style={styles.creator}>
            <HeadLine text={`Created By: ${trimmed(item.strOwnerName)}`} />
            <IconButton
              name="info-outline"
              label="Creator Info"
              size={20}
              color={COLORS.primary}
              onPress={() => show('creator')}
            />
          </View>
        )}
        <HeadLine text={`Create Date: ${dateOr(item.dteSharedDate || item.insertDate)}`} />
        {isReceived && title === 'Approval' && (
          <StatusChip text={trimmed(item.strApprovalStatus) || 'Pending'} style={styles.chip} />
        )}
      </DocumentHead>
      <Preview fileId={item.strFileUrl} height={SIZES.height / 1.8} />

      <BarMenu open={shown === 'menu'} onClose={close} label="Actions" entries={actions} />
      <Sheet open={shown === 'creator'} onClose={close} title="Creator Info" share={0.8}>
        <ScrollView showsVerticalScrollIndicator={false}>
          <Facts values="over" facts={factsOf(owner.record?.employeeProfileLandingView ?? {})} />
        </ScrollView>
      </Sheet>
    </Page>
  );
}

/**
 * An empty profile, as after a failed load, gives five times 'N/A': four from `orNA` and one from
 * the date. The first three values are passed on as they are.
 */
const factsOf = (owner: ProfileView): Fact[] => [
  { icon: 'person', label: 'Name', value: owner.strEmployeeName },
  { icon: 'place', label: 'Workplace', value: owner.strWorkplaceName },
  { icon: 'business', label: 'SBU', value: owner.strBusinessUnitName },
  { icon: 'payments', label: 'Payroll Group', value: orNA(owner.strPayrollGroupName) },
  { icon: 'date-range', label: 'Calender Type', value: orNA(owner.strCalenderType) },
  { icon: 'event-note', label: 'Calender Name', value: orNA(owner.strCalenderName) },
  { icon: 'today', label: 'Appointment Date', value: dateOr(owner.dteJoiningDate, 'N/A') },
  { icon: 'work', label: 'Employment Type', value: orNA(owner.employmentType) },
];

const styles = StyleSheet.create({
  page: { gap: 16, paddingTop: 16, paddingHorizontal: '4.5%' },
  // The button is taller than the line, which keeps its place among the others.
  creator: { flexDirection: 'row', alignItems: 'center', marginVertical: -12 },
  chip: { alignSelf: 'flex-start', marginTop: 4 },
});
