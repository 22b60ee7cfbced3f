/*
 * Offers the choices that narrow the task list, as type tabs, a menu and priority tabs. The parent
 * owns the chosen values: a press builds a full new set from the current one and hands it to
 * onChange, and only the menu's state and the measured height are kept here. The type steers the
 * rest, as it decides which menu appears, which priorities are offered and, through narrowing,
 * whether status or assignment counts.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BarMenu } from '@/ui/appBar/BarMenu';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { Tabs } from '@/ui/Tabs';
import { COLORS } from '@/ui/theme';
import { DONT_DO } from '../records';

/**
 * The tab shows label, while value is stored and compared. The conditions below name "All" and
 * "Meeting" literally, so a new value there has to be carried over to them.
 */
const TYPES = [
  { label: 'MY TASK', value: 'All' },
  { label: 'INSTANT', value: 'Instant' },
  { label: 'JOB DESCRIPTION', value: 'Job Description' },
  { label: 'PROJECT BASED', value: 'Project Based' },
  { label: 'MEETING', value: 'Meeting' },
];

const PRIORITIES = ['All', 'Delegated Me', 'Do First', 'Schedule', 'Delegate', DONT_DO];

const STATUSES = [
  { label: 'All Task', value: 'All' },
  { label: 'In progress', value: 'InProgress' },
  { label: 'Completed', value: 'Completed' },
];

/**
 * Label and value are the same text, and TaskCard compares with "Assigned Me" literally.
 */
const ASSIGNMENTS = ['Assigned Me', 'Assigned To'].map((label) => ({ label, value: label }));

export const FIRST_CHOICES = {
  type: 'All',
  priority: 'All',
  status: 'All',
  assignment: 'Assigned Me',
  /** How often a tab was pressed: each press asks the server, also one on the chosen tab. */
  presses: 0,
};

type Choices = typeof FIRST_CHOICES;

/** Meetings' tasks are narrowed by who gave them, all others by their status. */
export const narrowing = ({ type, status, assignment }: Choices) =>
  type === 'Meeting'
    ? { assignType: assignment, filter: 'All' }
    : { assignType: '', filter: status };

type Props = { chosen: Choices; onChange: (chosen: Choices) => void };

/** The type tabs, and under them the menu's button beside the priority tabs. */
export function Filters({ chosen, onChange }: Props) {
  const [isMenuOpen, setMenuOpen] = useState(false);
  // Measured on layout and handed to BarMenu as underStrip, so it is 0 until the first layout.
  const [height, setHeight] = useState(0);

  // Raising presses makes the new set differ from the old one even on the chosen tab: with
  // "Schedule" chosen, another press keeps the priority and turns presses from 1 into 2.
  const handleSubBar = (priority: string, type = chosen.type) =>
    onChange({ ...chosen, type, priority, presses: chosen.presses + 1 });
  // A press on a type goes back to the priority "All". "Delegated Me" has a tab only under the
  // type "All" and would otherwise stay chosen with no tab to show it. Status and assignment are
  // kept.
  const handleTopBar = (type: string) => handleSubBar('All', type);

  // "as const" keeps sets a literal type, so that it can index chosen below.
  const menu =
    chosen.type === 'Meeting'
      ? ({ label: 'Assignment', sets: 'assignment', of: ASSIGNMENTS } as const)
      : ({ label: 'Status', sets: 'status', of: STATUSES } as const);
  const entries = menu.of.map(({ label, value }) => ({
    text: label,
    isChosen: value === chosen[menu.sets],
    onPress() {
      setMenuOpen(false);
      // Replaces status or assignment, whichever menu.sets names, and leaves presses as it is.
      onChange({ ...chosen, [menu.sets]: value });
    },
  }));
  const title = entries.find(({ isChosen }) => isChosen)?.text;

  return (
    <View onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}>
      <Tabs
        look="large"
        isCentred
        of={TYPES}
        value={chosen.type}
        onChange={handleTopBar}
        onAgain={handleTopBar}
      />
      <View style={styles.line}>
        <Box
          aria-label={`${menu.label}: ${title}`}
          aria-expanded={isMenuOpen}
          hitSlop={6}
          onPress={() => setMenuOpen(true)}
          style={styles.button}
        >
          <CustomTextNew text={title} txtWeight="500" />
          <Icon name="caretdown" color={COLORS.graySubText} />
        </Box>
        <View style={styles.priorities}>
          <Tabs
            // Another type begins at the strip's start, perhaps with one tab fewer.
            key={chosen.type}
            look="filled"
            isCentred
            of={PRIORITIES.filter((name) => chosen.type === 'All' || name !== 'Delegated Me')}
            value={chosen.priority}
            onChange={handleSubBar}
            onAgain={handleSubBar}
          />
        </View>
      </View>
      <BarMenu
        open={isMenuOpen}
        onClose={() => setMenuOpen(false)}
        label={menu.label}
        entries={entries}
        underStrip={height}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 16,
    borderBottomWidth: 1,
    borderColor: COLORS.iconGrayBackground,
  },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 36,
    paddingLeft: 14,
    paddingRight: 6,
    borderRadius: 100,
    backgroundColor: COLORS.newGray,
  },
  priorities: { flex: 1, borderLeftWidth: 1, borderColor: COLORS.iconGrayBackground },
});
