/*
 * Holds the content of a sample policy, procedure and workflow and hands it to `SamplePage`. Most
 * of it is data in the shapes of `Section`; the person, the numbered process and the flow chart
 * are components, because no block shape covers them. The exported screens choose only the title,
 * the PDF label and the sections. Nothing is fetched, and the section arrays of the policy and the
 * procedure are built once, when the module loads.
 */
import { StyleSheet, Text, View } from 'react-native';
import { CustomImageNew } from '@/ui/CustomImageNew';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { Lines } from '@/ui/Lines';
import { COLORS } from '@/ui/theme';
import { SamplePage, type Section } from './SamplePage';

const FIRM = 'DRESWICK GROUP';

/**
 * The policy and the procedure differ in title and number alone; a change to any other row shows
 * in both. `as const` keeps each row a pair, as `facts` demands, where a plain array would widen
 * to a list of strings.
 */
const headOf = (title: string, number: string) =>
  [
    ['Title', title],
    ['Doc No.', number],
    ['Version No', '02'],
    ['Superseds', '01'],
    ['Issue Date', '01 Jun, 2023'],
    ['Effective Date', '01 Jul, 2023'],
    ['Review Date', '30 Jun, 2024'],
  ] as const;

/**
 * The numbers are part of the headings and marks, and nothing counts them. A section put in
 * between means renumbering those after it by hand, here and in `SOP`.
 */
const POLICY: Section[] = [
  {
    heading: FIRM,
    blocks: [{ facts: headOf('Bank Reconciliation Policy', 'DG-FIN-POL-014') }],
  },
  {
    heading: '1. Objective',
    blocks: [
      'Every difference between the books and the bank is found, explained and settled within the month in which it arises.',
    ],
  },
  {
    heading: '2. Scope',
    blocks: ['All bank accounts of the group, and everybody who may sign for one of them.'],
  },
  {
    heading: '3. Responsibility/Accountabilities',
    blocks: [
      {
        marked: [
          ['3.1.', 'The cashier collects the statements.'],
          ['3.2.', 'The accountant compares them with the books.'],
          ['3.3.', 'The head of the department approves the result.'],
          ['3.4.', 'Internal audit checks a sample each quarter.'],
        ],
      },
    ],
  },
  {
    heading: '4. Abbreviation and Definition',
    blocks: [
      {
        terms: [
          ['BRS', 'Bank reconciliation statement'],
          ['BRS', 'Bank reconciliation statement'],
        ],
      },
    ],
  },
  {
    heading: '5. Policy Based on Position & Job',
    blocks: [{ lead: 'Executives and above, Finance & Accounts' }],
  },
  {
    heading: '6. Instructions Need to Be followed',
    blocks: [
      {
        marked: [
          ['(a). ', 'Work from the original statement.'],
          ['(b). ', 'Note each difference with its reason.'],
          ['(c). ', 'Ask the bank about what cannot be explained.'],
          ['(d). ', 'Keep the signed result for ten years.'],
        ],
      },
    ],
  },
];

/**
 * The post is nested in the text of the name, so the two run on in one line and wrap together
 * beside the photo. Half of the photo's 30 points as radius makes it a circle.
 */
const Person = () => (
  <View style={styles.person}>
    <CustomImageNew imgStyle={styles.photo} />
    <Text style={styles.text}>
      Anika Rahman, <Text style={styles.aside}>Senior Executive</Text>
    </Text>
  </View>
);

/**
 * The first entry of a row names the component, and the rest are its activities. Components must
 * differ from each other, and activities within a row too, because both serve as React keys.
 */
const STEPS = [
  ['Statement', 'Download the statement of each account', 'Count the accounts'],
  ['Ledger', 'Print the ledger of the same days', 'Check its opening balance'],
  ['Comparison', 'Tick what stands in both', 'List what stands in one only'],
  ['Approval', 'Hand the list to the head of the department', 'File the signed copy'],
] as const;

/**
 * Rest destructuring splits each row, so an activity added to `STEPS` is drawn without a change
 * here. 'Ledger' stands at index 1 and is shown as step 2, with two activities under it.
 */
const Process = () => (
  <Lines>
    {STEPS.map(([component, ...activities], at) => (
      <View key={component} style={styles.step}>
        <Text style={[styles.text, styles.number]}>{at + 1}</Text>
        <View style={styles.words}>
          <Text style={styles.aside}>Building Components</Text>
          <Text style={styles.text}>{component}</Text>
          {activities.map((activity) => (
            <View key={activity}>
              <Text style={styles.aside}>
                Description <Text style={styles.tag}>[Frequency-Monthly]</Text>
              </Text>
              <Text style={styles.text}>{activity}</Text>
            </View>
          ))}
        </View>
      </View>
    ))}
  </Lines>
);

/**
 * Adds two facts to the seven of the shared head, nine in all. `Person` and `Process` have to be
 * defined above this array: its JSX is evaluated while the module loads, and a `const` cannot be
 * read before its own line has run.
 */
const SOP: Section[] = [
  {
    heading: FIRM,
    blocks: [
      {
        facts: [
          ...headOf('Bank Reconciliation Procedure', 'DG-FIN-SOP-031'),
          ['Submitted By', 'Anika Rahman'],
          ['Reviewd By', 'Tanvir Chowdhury'],
        ],
      },
    ],
  },
  {
    heading: '1. Purpose',
    blocks: [
      'To make sure that two people who reconcile the same account come to the same result.',
    ],
  },
  {
    heading: '2. Scope',
    blocks: [
      'The procedure begins with the last day of a month, and ends with the approval. It covers:',
      {
        marked: [
          ['•', 'Current accounts'],
          ['•', 'Savings accounts'],
          ['•', 'Loan accounts'],
          ['•', 'Letters of credit'],
        ],
      },
    ],
  },
  {
    heading: '3. Responsibility',
    blocks: ['Responsible for the whole procedure:', <Person key="person" />],
  },
  {
    heading: '4. Process',
    blocks: [{ lead: 'Monthly reconciliation' }, <Process key="process" />],
  },
  {
    heading: '5. Exception of the Policy',
    blocks: [
      { lead: 'Accounts without movement' },
      'An account that has not moved for a year is reconciled once in a quarter.',
    ],
  },
  { heading: '6. Reference Documents', blocks: ['DG-FIN-POL-014, Bank Reconciliation Policy'] },
  { heading: '7. Revision History', blocks: ['02: letters of credit added'] },
  {
    heading: '8. Appendices (None)',
    blocks: [{ terms: [['Distrubution List', 'Finance & Accounts, Internal Audit']] }],
  },
];

/**
 * The boxes of the chart from top to bottom. Each text is also the key of its box, so a step
 * cannot be listed twice in the same words.
 */
const HANDLING = [
  'Receive the request from the employee',
  'Check whether all papers are there',
  'Ask the head of the department to decide',
  'Send the answer back to the employee',
];

/**
 * The dashed line comes first and lies outside the layout, running the full height of the flow.
 * The frames are drawn after it on a white ground and cover it, so it shows only in the 16 points
 * between them, above the first and below the last. Placed after the frames, it would cross them.
 */
const Workflow = () => (
  <View>
    <Pill text="Start" />
    <View style={styles.flow}>
      <View style={styles.dashes} />
      {HANDLING.map((text) => (
        <View key={text} style={styles.frame}>
          <View style={styles.box}>
            <CustomTextNew text={text} lineHight={21} />
          </View>
          <View style={styles.dot} />
        </View>
      ))}
    </View>
    <Pill text="End" />
  </View>
);

/**
 * May stand below `Workflow`, which reads it only when it renders, after the module has loaded.
 */
const Pill = ({ text }: { text: string }) => (
  <View style={styles.pill}>
    <CustomTextNew text={text} txtWeight="600" />
  </View>
);

export const PolicyBusinessTaskIndex = () => (
  <SamplePage title="Policy" pdf="Policy Pdf View" sections={POLICY} />
);

export const SopBusinessTaskIndex = () => (
  <SamplePage title="SOP" pdf="SOP Pdf View" sections={SOP} />
);

/**
 * Passes no `pdf`, so the page goes from the task head straight to the chart, which is the one
 * block of its one section.
 */
export const WorkflowBusinessTaskIndex = () => (
  <SamplePage
    title="Workflow"
    sections={[{ heading: 'Workflow', blocks: [<Workflow key="flow" />] }]}
  />
);

/**
 * In the flow chart the line and the dots have to stay in step. A frame starts 20 points in; its
 * dot moves 1 to the left, over the border, and with a width of 15 has its centre at 27.5. The
 * line starts at 26 and consists of two borders of 1 point, so its centre is at 27. A change to
 * `paddingLeft` needs the same change to `left` in `dashes`.
 */
const styles = StyleSheet.create({
  text: { color: COLORS.textNewColor, fontSize: 14, lineHeight: 21 },
  aside: { color: COLORS.graySubText, fontSize: 13, lineHeight: 20, fontStyle: 'italic' },
  tag: { color: COLORS.primary, fontStyle: 'normal' },
  person: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  photo: { width: 30, height: 30, borderRadius: 15, backgroundColor: COLORS.newGray },
  step: { flexDirection: 'row', gap: 16, paddingVertical: 10 },
  number: { width: 16, fontWeight: '600' },
  words: { flex: 1, gap: 4 },
  pill: {
    alignSelf: 'flex-start',
    paddingVertical: 8,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderColor: COLORS.graySubText,
    borderRadius: 100,
  },
  flow: { gap: 16, paddingVertical: 16, paddingLeft: 20 },
  // Android dashes only a border that goes all the way round.
  dashes: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 26,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: COLORS.lightGray,
  },
  frame: {
    padding: 6,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 4,
    borderTopRightRadius: 28,
    borderBottomRightRadius: 28,
    backgroundColor: COLORS.white,
  },
  box: {
    padding: 12,
    paddingRight: 24,
    borderRadius: 4,
    borderTopRightRadius: 22,
    borderBottomRightRadius: 22,
    backgroundColor: COLORS.newGray,
  },
  dot: {
    position: 'absolute',
    top: -7,
    left: -1,
    width: 15,
    height: 15,
    borderRadius: 8,
    backgroundColor: COLORS.primary,
  },
});
