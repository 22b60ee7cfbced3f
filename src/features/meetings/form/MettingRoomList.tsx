/*
 * Lists the booked meetings of the one day that the route carries, each card with its name, start
 * time, duration, floor and room. The day picks the bookings to load and also decides whether an
 * empty answer may be shown as such.
 */
import { StyleSheet } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { about, useList } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText, timeOr } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { getBookedMeetings } from '../operations';

/** The rooms that are taken on a day. */
export function MettingRoomList({ route }: ScreenProps<{ meetingDate: string }>) {
  // A route without a day gives '', which is falsy, so the empty notice below is then set to
  // 'never'.
  const { meetingDate = '' } = route.params;
  // The day goes in twice: to the request itself, and through about to the loading hook.
  const list = useList(() => getBookedMeetings(meetingDate), about(meetingDate));
  return (
    <RecordList
      title="Metting Room List"
      list={list}
      // Without a day, "No data found" would say that every room is free.
      empty={{ from: meetingDate ? 'first answer' : 'never' }}
      card={({ meetingName, startTime, meetingDuration, floorName, mettingRoomName }) => (
        <Card style={styles.card}>
          <CustomTextNew
            text={meetingName}
            txtColor={COLORS.textNewBold}
            txtSize={16}
            txtWeight="600"
          />
          <CustomTextNew
            text={`Start Time: ${timeOr(startTime)}, Duration: ${orText(meetingDuration)}`}
            subTxt
          />
          <CustomTextNew
            text={`${orText(floorName)}, ${orText(mettingRoomName)}`}
            txtColor={COLORS.primary}
            txtWeight="500"
          />
        </Card>
      )}
    />
  );
}

const styles = StyleSheet.create({ card: { gap: 6 } });
