/*
 * Lays out a pay slip for the pages that load one. `SlipPage` is the frame, with the loading sign
 * and the window for picking a month; `SlipCards` goes inside it as a child and draws a finished
 * `Slip`. Neither loads or adds up anything: the month belongs to the caller, and a pick is handed
 * back to it.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Panel } from '@/patterns/cards/Panel';
import { Page } from '@/patterns/Page';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Facts } from '@/ui/Facts';
import { MONTH_CHOICES } from '@/ui/format/dates';
import { PickWindow } from '@/ui/layers/PickWindow';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { COLORS } from '@/ui/theme';
import { labelOf, type SalaryMonth } from './month';
import type { Line, Slip } from './slip';

type Props = {
  shown: SalaryMonth;
  /**
   * Gets a month other than the one on show, with the year unchanged.
   */
  onPick: (picked: SalaryMonth) => void;
  /** Runs when the month on show is picked again: the way to try once more after a failure. */
  reload: () => Promise<void>;
  /**
   * Adds the loading sign without taking the children away, so the caller decides what stays on
   * show meanwhile.
   */
  isLoading: boolean;
  footer?: ReactNode;
  children: ReactNode;
};

/** The frame of both pay slips, with the list of the shown year's months. */
export function SlipPage({ shown, onPick, reload, isLoading, footer, children }: Props) {
  const [isPicking, setPicking] = useState(false);
  return (
    <Page
      title="Pay Slip"
      bar={{ alterIcon: 'calendar-month', alterIconPress: () => setPicking(true) }}
      pinned={<LoadingContainer isLoading={isLoading} />}
      footer={footer}
      style={styles.page}
    >
      <View style={styles.cards}>{children}</View>
      <PickWindow
        open={isPicking}
        onClose={() => setPicking(false)}
        title={String(shown.year)}
        options={MONTH_CHOICES}
        isChosen={({ value }) => value === shown.month}
        onPick={({ value: month }) =>
          month === shown.month ? void reload() : onPick({ ...shown, month })
        }
      />
    </Page>
  );
}

/**
 * The month comes from the page and goes ahead of the slip's own head lines. The totals are
 * printed as the slip brings them, so a line left out here wouldn't change them.
 */
export function SlipCards({ shown, slip }: { shown: SalaryMonth; slip: Slip }) {
  return (
    <>
      <Panel style={styles.head}>
        <Amounts lines={[['Salary Month', labelOf(shown)], ...slip.head]} />
      </Panel>
      <Panel title="Additions" style={styles.section}>
        <Amounts lines={slip.additions} />
        <Total line={['Total Benefits', slip.totalBenefits]} />
      </Panel>
      <Panel title="Deductions" style={styles.section}>
        <Amounts lines={slip.deductions} />
        <Total line={['Total Deductions', slip.totalDeductions]} />
      </Panel>
      <Total line={slip.net} isNet />
    </>
  );
}

/**
 * Turns the pairs of a `Line` into the named fields that `Facts` takes.
 */
const Amounts = ({ lines }: { lines: Line[] }) => (
  <Facts values="beside" facts={lines.map(([label, value]) => ({ label, value }))} />
);

/**
 * In a list of styles the later one wins, so `net` and `netWords` replace just what they name and
 * keep the rest of the plain total.
 */
function Total({ line: [label, value], isNet }: { line: Line; isNet?: boolean }) {
  const look = [styles.words, isNet && styles.netWords];
  return (
    <View style={[styles.total, isNet && styles.net]}>
      <CustomTextNew text={label} txtStyle={look} />
      <CustomTextNew text={value} txtStyle={look} />
    </View>
  );
}

/**
 * Exported apart from the other styles because the pages that use the frame need it for their own
 * empty state.
 */
export const { noSlip } = StyleSheet.create({ noSlip: { paddingTop: 120 } });

/**
 * `total` reaches 8 beyond its neighbours on both sides and pads its text by the same 8, so the
 * tint is wider while the words stay in line with the rows. `net` stands outside a panel and sets
 * that margin back to 0.
 */
const styles = StyleSheet.create({
  page: { backgroundColor: COLORS.bar },
  cards: { gap: 12, padding: 12 },
  head: { paddingVertical: 6 },
  section: { gap: 4, paddingBottom: 8 },
  total: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 16,
    marginHorizontal: -8,
    paddingVertical: 10,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: COLORS.newGray,
  },
  words: {
    flexShrink: 1,
    color: COLORS.textNewBold,
    fontSize: 14,
    lineHeight: 20,
    fontWeight: '700',
  },
  net: {
    marginHorizontal: 0,
    paddingVertical: 16,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: COLORS.primary,
  },
  netWords: { color: COLORS.white, fontSize: 18, lineHeight: 26 },
});
