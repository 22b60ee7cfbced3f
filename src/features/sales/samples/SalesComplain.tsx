/*
 * Draws the Complain screen around one fixed card, with a row of tabs and a row of status chips
 * pinned above it. Tab and chip are local state holding the numbers that numbered gives to the
 * labels. The two are linked: the tab decides which chips are offered, and turning to another tab
 * resets the chip.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CardLine, DottedLine } from '@/ui/DocumentCard';
import { cut } from '@/ui/format/cut';
import { Icon } from '@/ui/Icon';
import { Rule } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { StatusChip } from '@/ui/StatusChip';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';

/**
 * A label's value is its position, so reordering a list changes the values. Three chips read
 * Pause, and only their values 4, 5 and 6 tell them apart.
 */
const numbered = (labels: string[]) => labels.map((label, value) => ({ label, value }));

const TABS = numbered(['COMPLAINS', 'ASSIGNED ME', 'DELEGATE']);
const CHIPS = numbered(['All', 'Pending', 'Working', 'Done', 'Pause', 'Pause', 'Pause']);
/**
 * These are positions in CHIPS and must follow when its order changes.
 */
const [ALL, PENDING] = [0, 1];

/** A layout with one built-in card: tabs and chips change nothing yet. */
export function SalesComplain() {
  const [tab, setTab] = useState(0);
  const [chip, setChip] = useState(ALL);

  // Pending is offered on the first tab alone. Without the reset, choosing it there and turning to
  // another tab would leave a chip selected that is no longer shown.
  function turnTo(next: number) {
    setTab(next);
    setChip(ALL);
  }

  // The chips are filtered after they were numbered, so the remaining ones keep their values: on
  // the second tab these are 0, 2, 3, 4, 5 and 6.
  return (
    <Page
      title="Complain"
      bar={{ elevation: false }}
      pinned={
        <>
          <Tabs look="band" isCentred of={TABS} value={tab} onChange={turnTo} />
          <Tabs
            look="filled"
            isCentred
            of={CHIPS.filter(({ value }) => tab === 0 || value !== PENDING)}
            value={chip}
            onChange={setChip}
          />
        </>
      }
      contentContainerStyle={{ paddingHorizontal: 16 }}
    >
      <Card style={styles.card}>
        <DottedLine facts={['12 Jan, 2024 10:30 AM', 'CMP-1024']} />
        <CardLine
          as="title"
          text={cut('Meghna Riverside Construction & Engineering Limited', 38, 38)}
        />
        <StatusChip text="Category - Market" colours={{}} style={styles.category} />
        <CardLine as="small" text="Abdul Karim" />
        <Rule />
        <View style={styles.state}>
          <StatusChip
            text="Pending"
            colours={{ background: COLORS.yellow }}
            style={styles.category}
          />
          <CustomTextNew text="Delegated to" subTxt txtSize={12} />
        </View>
        <PersonRow
          name="Delegated to"
          lines={[`ID: 1024, ${cut('Assistant Sales Manager', 18, 18)}`]}
          right={<Icon name="more-vert" color={COLORS.graySubText} />}
        />
      </Card>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { gap: 6 },
  category: { alignSelf: 'flex-start' },
  state: { gap: 4 },
});
