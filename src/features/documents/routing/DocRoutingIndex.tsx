/*
 * Lists the account's document routings and leads to the screens that show, change or create one.
 * The list is loaded by account id, and each card passes its whole row on, so the next screen can
 * start from that row without a request of its own. Creating passes no row, which makes the same
 * form start empty.
 */
import { StyleSheet, View } from 'react-native';
import { trimmed } from '@/network/answers';
import { LoadedList } from '@/patterns/lists/LoadedList';
import { Reachable } from '@/patterns/loading/outOfReach';
import { useList } from '@/patterns/loading/useLoad';
import { RoundBadge } from '@/patterns/menu/TileGrid';
import { useRootNavigation } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { plain } from '@/ui/format/fallbacks';
import { IconButton } from '@/ui/IconButton';
import { COLORS } from '@/ui/theme';
import { CornerButton, ROOM_FOR_BUTTON } from '../CornerButton';
import { getAllDocumentRoutingList } from '../operations';
import type { DocumentRouting } from '../records';

export function DocRoutingIndex() {
  const user = useUser();
  const navigation = useRootNavigation();
  const list = useList(() => getAllDocumentRoutingList(user.intAccountId));
  return (
    <>
      <LoadedList
        list={list}
        RenderItems={({ item }) => (
          <Reachable row={item}>
            <RoutingCard item={item} />
          </Reachable>
        )}
        contentContainerStyle={styles.list}
      />
      <CornerButton
        text="Create"
        icon="plus"
        onPress={() => navigation.navigate('DocRouteCreate', { title: 'Create Document Routing' })}
      />
    </>
  );
}

/**
 * Offers two separate presses: the main area opens the details, and the pencil beside it goes
 * straight to the form. From here popFrom is 1, since only the form lies above the list; the
 * details screen passes 2 for the same form.
 */
function RoutingCard({ item }: { item: DocumentRouting }) {
  const navigation = useRootNavigation();
  const name = trimmed(item.strDocCategoryName);
  return (
    <Card style={styles.card}>
      <Box
        onPress={() => navigation.navigate('DocRouteDetails', { item, title: 'Document Routing' })}
        style={styles.main}
      >
        <RoundBadge
          icon="sticky-note-2"
          colour={COLORS.lightPrimary2}
          tint={COLORS.primary}
          iconSize={24}
        />
        <View style={styles.texts}>
          <CustomTextNew text={name} txtColor={COLORS.textNewBold} txtSize={15} txtWeight="600" />
          <CustomTextNew text={`Approver ${plain(item.intMinApproverCount)}`} subTxt txtSize={13} />
        </View>
      </Box>
      <IconButton
        name="edit"
        label={`Edit ${name}`}
        size={22}
        color={COLORS.graySubText}
        onPress={() =>
          navigation.navigate('DocRouteCreate', { item, title: 'Document Route Edit', popFrom: 1 })
        }
      />
    </Card>
  );
}

/**
 * The bottom padding lets the last card scroll clear of the corner button. The card itself has no
 * padding on the left, top or bottom: the inner box brings its own, so a tap near those edges
 * still opens the details.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: ROOM_FOR_BUTTON },
  card: { flexDirection: 'row', alignItems: 'center', padding: 0, paddingRight: 4 },
  main: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 13 },
  texts: { flex: 1, gap: 4 },
});
