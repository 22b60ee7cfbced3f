/*
 * Shows how a meeting was rated: the average and the number of ratings at the head of a list, then
 * one row for each response. `Summary` fills the list's header and hands each row to `Response`;
 * both draw their stars with `Stars`. Nothing is loaded or changed here.
 */
import { StyleSheet, View } from 'react-native';
import { CustomFlatList } from '@/ui/CustomFlatList';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { amountOf, orText, plain } from '@/ui/format/fallbacks';
import { Rule } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import type { MeetingSatisfactionRow, MeetingSatisfactionSummary } from '../records';
import { Stars } from './Stars';

/**
 * The rows come separately because the caller has already made a proper list of them.
 * `summary.satisfaction` is as the server sent it, and is not read here.
 */
type Props = { summary: MeetingSatisfactionSummary | undefined; rows: MeetingSatisfactionRow[] };

/**
 * The stars round the average while the text beside them does not: 3.5 fills four stars next to
 * "3.5 out of 5". In the line with the total, an empty part is dropped before joining, so that no
 * double blank is left.
 */
export const Summary = ({ summary, rows }: Props) => (
  <CustomFlatList
    data={rows}
    RenderItems={({ item }) => <Response row={item} />}
    contentContainerStyle={styles.page}
    headerComponent={
      <>
        <CustomTextNew text="Satisfaction Insights" role="heading" txtStyle={styles.heading} />
        <CustomTextNew text="Ratings are verified by meeting attendees" subTxt lineHight={20} />
        <View style={styles.average}>
          <Stars level={Math.round(amountOf(summary?.averageRate))} size={32} />
          <CustomTextNew
            text={`${plain(summary?.averageRate)} out of 5`}
            txtStyle={styles.heading}
          />
          <CustomTextNew
            text={['Total', plain(summary?.totalAttendee), 'attendee gave rating']
              .filter(Boolean)
              .join(' ')}
            subTxt
          />
        </View>
        <Rule />
        <CustomTextNew
          text="Attendee response"
          role="heading"
          txtStyle={[styles.heading, styles.second]}
        />
      </>
    }
  />
);

/**
 * The second and third lines are elements in an array, so they need keys. The level goes to
 * `Stars` without rounding, and a missing one fills no star. As a const below `Summary`, this can
 * be used there because it is read only when a row is drawn.
 */
const Response = ({ row }: { row: MeetingSatisfactionRow }) => (
  <PersonRow
    photo={row.attendeeImageId}
    name={row.attendeeName}
    lines={[
      `${orText(row.attendeeId)}, ${orText(row.designation)}`,
      <Stars key="stars" level={amountOf(row.satisfactoryLevel)} size={18} />,
      <CustomTextNew key="message" text={row.feedbackMessage} lineHight={20} />,
    ]}
    style={styles.response}
  />
);

const styles = StyleSheet.create({
  page: { padding: 16, paddingBottom: 32 },
  heading: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  second: { paddingTop: 16 },
  average: {
    alignItems: 'center',
    gap: 4,
    marginVertical: 16,
    padding: 16,
    borderRadius: 12,
    backgroundColor: COLORS.lightGray4,
  },
  response: { alignItems: 'flex-start', paddingTop: 16 },
});
