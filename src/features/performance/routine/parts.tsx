import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orNA, orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { Joined, TALL_BAR } from '@/ui/Joined';
import { asGiven, lookUp } from '@/ui/looks/lookUp';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';

// A job description and a to-do colour the same words differently.
const priorityGround = lookUp<string>(asGiven, {
  'Do First': COLORS.primary,
  Schedule: '#05A5CE',
  Delegate: '#EAAA08',
});

export const PriorityPill = ({ of }: { of: string | null | undefined }) => (
  <StatusChip
    text={orNA(of)}
    colours={{ text: COLORS.black, background: priorityGround(of) ?? COLORS.lightGray2 }}
  />
);

export const RoleChip = ({ name }: { name: unknown }) => (
  <StatusChip text={orText(name)} colours={{}} style={styles.role} />
);

const Trait = ({ icon, text, colour }: { icon: string; text: unknown; colour: string }) => (
  <View style={styles.trait}>
    <Icon name={icon} size={16} color={colour} />
    <CustomTextNew text={orText(text)} txtColor={colour} txtSize={12} />
  </View>
);

type TraitsProps = { difficulty: unknown; frequency: unknown };

/** How hard a task is, and how often it comes. A missing text leaves its icon alone. */
const traitsOf = ({ difficulty, frequency }: TraitsProps) => [
  <Trait key="difficulty" icon="sticky-note-2" text={difficulty} colour={COLORS.primary} />,
  <Trait key="frequency" icon="clock-fast" text={frequency} colour={COLORS.graySubText} />,
];

/** Among the chips of a `ChipLine`. */
export const Traits = (task: TraitsProps) => <>{traitsOf(task)}</>;

/** On a line of their own. */
export const TraitLine = (task: TraitsProps) => (
  <Joined mark={TALL_BAR} gap={8}>
    {traitsOf(task)}
  </Joined>
);

/** Two names with a dot between them. */
export const Dotted = ({ of }: { of: readonly [unknown, unknown] }) => (
  <CustomTextNew text={of.map(orNA).join(' • ')} subTxt txtSize={13} lineHight={19} />
);

/** The head of a task's page: its traits and chips, and three dots that lead nowhere yet. */
export const TaskHead = ({ name, children }: { name: unknown; children: ReactNode }) => (
  <View style={styles.head}>
    <CustomTextNew text={orText(name)} role="heading" txtStyle={styles.name} />
    <View style={styles.sides}>
      <View style={styles.lines}>{children}</View>
      <Icon name="more-vert" color={COLORS.graySubText} />
    </View>
  </View>
);

export const ChipLine = ({ children }: { children: ReactNode }) => (
  <View style={styles.chips}>{children}</View>
);

const styles = StyleSheet.create({
  role: { flexShrink: 1 },
  trait: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  head: { gap: 8, paddingVertical: 12 },
  name: { color: COLORS.textNewBold, fontSize: 19, lineHeight: 27, fontWeight: '700' },
  sides: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  lines: { flex: 1, gap: 8 },
});
