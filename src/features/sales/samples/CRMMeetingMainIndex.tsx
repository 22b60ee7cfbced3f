/*
 * Draws the Meetings screen from constants: a strip with the current week, two sides to switch
 * between, and sample cards under the first side. The chosen side, chip and meeting type are kept
 * in local state and a form, and nothing is loaded or sent. Only the side affects what is drawn
 * below the tabs.
 */
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, Text, View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { Page } from '@/patterns/Page';
import { CardLine, DocumentCard, DottedLine } from '@/ui/DocumentCard';
import { _todayDateTime, MONTHS, WEEKDAYS } from '@/ui/format/dates';
import { anyCase, lookUp } from '@/ui/looks/lookUp';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';

const MEETING_TYPES = [
  { value: 1, label: 'All Meetings' },
  { value: 2, label: 'Upcoming Meetings' },
];

/**
 * The first entry is also written out as the starting side and in the check that shows the cards,
 * so renaming it means changing all three. On the other side the page body is empty.
 */
const SIDES = ['LEAD', 'CUSTOMER'];
const CHIPS = ['All', 'Prospect', 'Lead', 'Close', 'Customer'];

const SAMPLES = [
  { created: '02 Jan, 2024', phone: '01700-000001', status: 'Customer', name: 'Karim Enterprise' },
  { created: '04 Jan, 2024', phone: '01700-000002', status: 'Lead', name: 'Hilsa Cold Storage' },
  { created: '07 Jan, 2024', phone: '01700-000003', status: 'Prospect', name: 'Padma Jewellers' },
  { created: '09 Jan, 2024', phone: '01700-000004', status: 'Close', name: 'Old Quay Agency' },
];

/**
 * The keys are in lower case while the samples write Customer or Lead; anyCase is there to bridge
 * the two.
 */
const colourOf = lookUp(anyCase, {
  customer: '#039855',
  lead: '#2E90FA',
  prospect: '#EAAA08',
  close: '#D92D20',
});

/** A layout with built-in cards: no choice changes them yet. */
export function CRMMeetingMainIndex() {
  const [side, setSide] = useState('LEAD');
  const [chip, setChip] = useState('All');
  // The default is the very object from MEETING_TYPES, so it and the offered option cannot drift
  // apart.
  const form = useForm({ defaultValues: { meetingType: MEETING_TYPES[0] } });
  // The sample cards are keyed by name, so two samples must not share one.
  return (
    <Page
      title="Meetings"
      bar={{ elevation: false, alterIcon: 'search', alterIconPress() {} }}
      pinned={
        <>
          <WeekStrip />
          <Tabs look="line" isEven of={SIDES} value={side} onChange={setSide} />
        </>
      }
    >
      {side === 'LEAD' && (
        <>
          <View style={styles.type}>
            <Fields
              form={form}
              fields={[
                {
                  name: 'meetingType',
                  as: 'choice',
                  label: 'Meeting Type',
                  options: MEETING_TYPES,
                },
              ]}
            />
          </View>
          <Tabs look="pill" of={CHIPS} value={chip} onChange={setChip} />
          <View style={styles.cards}>
            {SAMPLES.map(({ created, phone, status, name }) => (
              <DocumentCard
                key={name}
                head={<DottedLine facts={[`Created  ${created}`, phone]} />}
                status={{
                  text: status,
                  colours: { background: colourOf(status) },
                }}
              >
                <CardLine as="title" text={name} />
                <DottedLine icon="calendar-month" facts={['Next Schedule 15 Jan, 2024']} />
              </DocumentCard>
            ))}
          </View>
        </>
      )}
    </Page>
  );
}

/** This week from Sunday on, by the servers' clock. */
function WeekStrip() {
  const today = _todayDateTime();
  // Date carries days below 1 into the month before. If the 1st is a Wednesday, getDay gives 3 and
  // Sunday asks for day 1 - 3 + 0 = -2, which is three days before the 1st. The index doubles as
  // the weekday number, so WEEKDAYS has to begin with Sunday for names and dates to match.
  const days = WEEKDAYS.map((name, weekday) => ({
    name: name.slice(0, 3),
    date: new Date(
      today.getFullYear(),
      today.getMonth(),
      today.getDate() - today.getDay() + weekday,
    ),
  }));
  // Comparing weekdays is enough to find today, because the seven days in a row hold each weekday
  // once. Month and year are those of today, even when the strip begins in the month before.
  // MONTHS is indexed from 0 here, as getMonth counts, while monthName takes ids from 1.
  return (
    <View style={styles.week}>
      <View>
        <Text style={styles.month}>{MONTHS[today.getMonth()]!.slice(0, 3).toUpperCase()}</Text>
        <Text style={styles.text}>{today.getFullYear()}</Text>
      </View>
      <View style={styles.days}>
        {days.map(({ name, date }) => (
          <View key={name} style={styles.day}>
            <Text style={styles.text}>{name}</Text>
            <View style={[styles.number, date.getDay() === today.getDay() && styles.today]}>
              <Text style={styles.text}>{String(date.getDate()).padStart(2, '0')}</Text>
            </View>
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The radius of 16 is half of the 32 by 32 box in number, which makes today's mark a circle.
 */
const styles = StyleSheet.create({
  week: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 8,
    paddingHorizontal: 16,
    backgroundColor: COLORS.primary,
  },
  month: { color: COLORS.white, fontSize: 18, lineHeight: 26, fontWeight: '700' },
  text: { color: COLORS.white, fontSize: 13, lineHeight: 20 },
  days: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  day: { alignItems: 'center', gap: 2 },
  number: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  today: { borderRadius: 16, backgroundColor: COLORS.statusBar },
  type: { paddingHorizontal: 16, paddingTop: 12 },
  cards: { paddingHorizontal: 16, paddingBottom: 24 },
});
