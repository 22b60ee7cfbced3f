/*
 * Lists one year's announcements for the signed-in user and opens the details of the one pressed.
 * The list loads itself and hands its reload to the page's pull to refresh. With no rows, the
 * load's state goes to `NoRows` instead.
 */
import { Image, StyleSheet, View } from 'react-native';
import { IMAGES } from '@/assets/images';
import { getAllAnnouncement } from '@/features/dashboards/public';
import { NoRows, Panel } from '@/patterns/cards/Panel';
import { useOnPull } from '@/patterns/cards/pull';
import { useList } from '@/patterns/loading/useLoad';
import { useOpen } from '@/patterns/screens';
import { clock } from '@/platform/clock';
import { useUser } from '@/session/useUser';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { dateOr } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';

type Props = {
  /** Whose year it lists: by default that of today. */
  now?: () => Date;
};

export function AllNoticeBoard({ now = () => clock.now() }: Props) {
  const user = useUser();
  const open = useOpen();
  // `now` is called inside the loader, so the year is worked out anew for each request: a reload
  // on 1 January asks for the new year even if the card was opened in December.
  const notices = useList(() => getAllAnnouncement(user, now().getFullYear()), {
    bad: 'keep',
  });
  useOnPull(notices.reload);

  return (
    <Panel title=" Notice Board ">
      {notices.rows.length === 0 ? (
        <NoRows of={notices} />
      ) : (
        <Lines style={styles.rows}>
          {notices.rows.map((item, at) => (
            <Box key={at} onPress={() => open(['NoticeDetails', { item }])} style={styles.row}>
              <Image source={IMAGES.NoticeImage} aria-hidden style={styles.picture} />
              <View style={styles.texts}>
                <CustomTextNew text={item.strTitle} txtWeight="600" lineHight={20} />
                <CustomTextNew text={dateOr(item.dteCreatedAt)} subTxt txtSize={13} />
              </View>
            </Box>
          ))}
        </Lines>
      )}
    </Panel>
  );
}

/**
 * The -8 takes back part of the rows' padding of 12, so the first and last row add just 4 to the
 * panel's own edge.
 */
const styles = StyleSheet.create({
  rows: { marginVertical: -8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 12 },
  picture: { width: 44, height: 44 },
  texts: { flex: 1, gap: 2 },
});
