/*
 * Draws four fixed screens from sample texts: a list of goals, a page with a single line, a card
 * for one competency, and a page with a pair of buttons. They take no props and hold no state. The
 * goals and the buttons share one empty handler.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Page } from '@/patterns/Page';
import { buttonPair } from '@/ui/blocks';
import { Box } from '@/ui/Box';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Icon } from '@/ui/Icon';
import { Rule } from '@/ui/Lines';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';

// Screens that were laid out but never connected. Nothing opens them, and they ask and send nothing.

const ON_TIME =
  'Raise the share of deliveries on time by 10% through a fixed weekly plan with every depot.';

/**
 * Seven goals: one on revenue, four alike, and two more. Since some are equal in every word, the
 * screen has to key them by place.
 */
const company_goals = [
  {
    goal_type: 'Revenue Growth:',
    strategies: 'Raise the sales of the northern region by 15% through two new distributors.',
  },
  ...Array.from({ length: 4 }, () => ({
    goal_type: 'Customer Satisfaction:',
    strategies: ON_TIME,
  })),
  { goal_type: 'Revenue Growth:', strategies: ON_TIME },
  { goal_type: 'Market Expansion:', strategies: ON_TIME },
];

/**
 * Gives the goals and both buttons something to call. A real action belongs at the place of use,
 * because a change here would reach all of them at once.
 */
const doNothing = () => {};

/**
 * The rule stands above each goal, so one also parts the hint from the first goal and none follows
 * the last. Type and strategy share one text, which lets the strategy run on after the bold words.
 */
export const BusinessGoalIndex = () => (
  <Page title="Business Goal">
    <View style={styles.hint}>
      <CustomTextNew
        text="You can leverage your available resources and capabilities to achieve your goal. It will reflected in your KPIs."
        subTxt
        txtSize={13}
        lineHight={19}
      />
    </View>
    {company_goals.map(({ goal_type, strategies }, at) => (
      <View key={at}>
        <Rule />
        <Box onPress={doNothing} style={styles.goal}>
          <Icon name="track-changes" color={COLORS.redish} />
          <Text style={styles.text}>
            <Text style={styles.bold}>{goal_type}</Text> {strategies}
          </Text>
        </Box>
      </View>
    ))}
  </Page>
);

export const AddedCompentency = () => (
  <Page title="Added Competency" contentContainerStyle={styles.page}>
    <CustomTextNew text="Added Competency" />
  </Page>
);

/**
 * `words` takes all the free width and so pushes the icon to the far edge of the card. The icon
 * has no press handler.
 */
export const CompetencyEdit = () => (
  <Page title="Added Competency" contentContainerStyle={styles.page}>
    <Card style={styles.card}>
      <View style={styles.words}>
        <CustomTextNew text="Lorem ipsum dolor sit amet" txtSize={16} txtWeight="600" />
        <CustomTextNew text="Created on 12 Mar, 2023" subTxt txtSize={13} />
        <StatusChip text="Functional" colours={{}} style={styles.chip} />
      </View>
      <Icon name="edit" color={COLORS.graySubText} />
    </Card>
  </Page>
);

/**
 * The props from `buttonPair` are spread last, so they would win over a prop of the same name
 * written before them.
 */
export const KeyInteractionCreate = () => (
  <Page
    title="New Interaction"
    contentContainerStyle={styles.page}
    {...buttonPair(['Add New', doNothing], ['Add', doNothing])}
  >
    <CustomTextNew text="Hello Component" />
  </Page>
);

const styles = StyleSheet.create({
  page: { padding: 16 },
  hint: { paddingHorizontal: 16, paddingVertical: 12 },
  goal: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 14 },
  text: { flex: 1, color: COLORS.textNewColor, fontSize: 14, lineHeight: 21 },
  bold: { color: COLORS.textNewBold, fontWeight: '700' },
  card: { flexDirection: 'row', gap: 12 },
  words: { flex: 1, gap: 6 },
  chip: { alignSelf: 'flex-start' },
});
