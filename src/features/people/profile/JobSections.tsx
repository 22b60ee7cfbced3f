/*
 * Lays out the client edition's job sections from two inputs, the job record and the skill rows,
 * and loads nothing itself. Both may still be empty, so lists pass through asList and texts
 * through fallbacks, and every section keeps its heading. Duties and skills are cut to a short
 * preview, with a link to the full screen when there are more. The task, value and competency
 * blocks come from the performance feature and get no props from here.
 */
import { StyleSheet, View } from 'react-native';
import {
  BehaviorLibrayLanding,
  CompetencyLanding,
  MarkTags,
  MyTasksLanding,
  type JobDescriptionLanding,
  type JobDescriptionRow,
  type JobRole,
  type JobSpecification,
} from '@/features/performance/public';
import { asList, trimmed } from '@/network/answers';
import { TintedBadge } from '@/patterns/details/Figure';
import { useOpen } from '@/patterns/screens';
import { Box } from '@/ui/Box';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { figureIn, orNA, orText } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { StatusChip } from '@/ui/StatusChip';
import { COLORS } from '@/ui/theme';
import type { SkillRow } from '../skills/operations';
import { ArrowLink, Section } from './parts';

/** How many duties of a role, and how many skills, the profile shows. */
const PREVIEW = 3;

/**
 * Shared by Resources and Capabilities, which are headings without content of their own.
 */
const ALIGN = "Align your job description with your company's core values";

/**
 * The job is undefined until its load has brought a record.
 */
type Props = { job: JobDescriptionLanding | undefined; skills: SkillRow[] };

/** The client edition's sections about the user's job. */
export function JobSections({ job, skills }: Props) {
  const open = useOpen();
  return (
    <>
      <Section
        title="Business Operational Task"
        line="Unifying systems, streamlining process and empowering activities"
        right={<TintedBadge icon="track-changes" />}
      >
        <MyTasksLanding />
      </Section>
      <Section title="Resources" line={ALIGN} />
      <JobDescription of={job} />
      <Section
        title="Core Values"
        line="Company core values set out the central, guiding beliefs and principles that underpin a company"
      >
        <BehaviorLibrayLanding />
      </Section>
      <Section title="Job Specification">
        {asList<JobSpecification>(job?.jobSpecifications).map((role, at) => (
          <Specification key={at} role={role} />
        ))}
      </Section>
      <Section title="Capabilities" line={ALIGN} />
      <Section title="Competency" line="You can add additional competency">
        <CompetencyLanding />
      </Section>
      <Section
        title="Performance Management"
        line="Continuous improvement is the key to achieving excellence in performance."
        right={<TintedBadge icon="insert-chart" />}
      >
        <ArrowLink text="View Details" onPress={() => open(['PerformanceEntry'])} />
      </Section>
      <Skills skills={skills} />
    </>
  );
}

/**
 * The role is optional because the caller asks for roles[0], which is undefined in an empty list;
 * the result is then an empty list and no link appears.
 */
const dutiesOf = (role?: JobRole) => asList<JobDescriptionRow>(role?.jobDescriptionRows);

/**
 * The preview is cut per role, not in total. Roles with 5 and 2 duties show 3 + 2 = 5 rows and the
 * link, since 5 is more than 3. Roles with 2 and 5 duties also show 5 rows, but no link, since the
 * first role has only 2.
 */
function JobDescription({ of: job }: { of: JobDescriptionLanding | undefined }) {
  const open = useOpen();
  const roles = asList<JobRole>(job?.jobDescriptions);
  // Counts distinct codes, not rows: two roles that both carry the code 'R' give 1. Roles without
  // a code count together as one, because a Set holds undefined once.
  const count = figureIn(job)(new Set(roles.map(({ roleCode }) => roleCode)).size);
  return (
    <Section title="Job Description" line={`Your total job Role ID for this position is ${count}`}>
      {roles.map((role, at) => (
        <Lines key={at}>
          {dutiesOf(role)
            .slice(0, PREVIEW)
            .map((jd, place) => (
              <Duty key={place} role={role} jd={jd} />
            ))}
        </Lines>
      ))}
      {/* Only the first role is asked whether it has more. */}
      {dutiesOf(roles[0]).length > PREVIEW && (
        <ArrowLink text="View All Job Description" onPress={() => open(['JobDescriptionIndex'])} />
      )}
    </Section>
  );
}

/**
 * A press hands the details screen the role's id and the whole row, so that screen gets the duty
 * without looking it up. The role's code serves only as the chip's text.
 */
function Duty({ role: { roleID, roleCode }, jd }: { role: JobRole; jd: JobDescriptionRow }) {
  const open = useOpen();
  return (
    <Box
      onPress={() => open(['JobDescriptionDetails', { jdData: { roleID, jd } }])}
      style={styles.duty}
    >
      <View style={styles.badges}>
        <StatusChip text={orText(roleCode)} colours={{}} style={styles.role} />
        <MarkTags jd={jd} />
      </View>
      <CustomTextNew text={trimmed(jd.jobDescription)} numberOfLines={2} lineHight={20} />
    </Box>
  );
}

function Specification({ role }: { role: JobSpecification }) {
  // The number before a demand is its place in this array, not its place among those shown. A role
  // with only an age of '30' therefore reads "4. 30", and changing the order here changes the
  // numbers on the screen. A blank demand yields an empty text instead of a bare number.
  const demands = [role.educationalQualification, role.experience, role.functionalSkills, role.age];
  return (
    <View style={styles.specification}>
      <CustomTextNew
        text={`Role:${orText(role.empRoleName)} (${orText(role.empRoleCode)})`}
        txtWeight="600"
        lineHight={22}
      />
      {demands.map((demand, at) => (
        <CustomTextNew
          key={at}
          text={orText(demand) && `${at + 1}. ${demand}`}
          subTxt
          lineHight={20}
        />
      ))}
    </View>
  );
}

/**
 * Shows the first three skills, but the link counts them all: with 5 skills there are three rows
 * and "View All 5 skills". With exactly three there is no link, as nothing is held back.
 */
function Skills({ skills }: Pick<Props, 'skills'>) {
  const open = useOpen();
  // Built ahead of the section because it goes into the heading row, beside the title, and not
  // among the skills.
  const add = (
    <ArrowLink
      text="+ Add/Edit"
      arrow={false}
      onPress={() => open(['EmployeeAddEditSkill'])}
      style={styles.add}
    />
  );
  return (
    <Section title="Skills" right={add}>
      {skills.slice(0, PREVIEW).map((skill, at) => (
        <View key={at} style={styles.skill}>
          <CustomTextNew text={orNA(skill.strSkillName)} subTxt lineHight={20} />
        </View>
      ))}
      {skills.length > PREVIEW && (
        <ArrowLink
          text={`View All ${skills.length} skills  >`}
          arrow={false}
          onPress={() => open(['EmpolyeeSkills'])}
        />
      )}
    </Section>
  );
}

/**
 * The negative margins of `add` offset the 44-point minimum height of an ArrowLink: 44 - 10 - 10
 * leaves 24, the line height of a section title, so the heading row doesn't grow while the press
 * area stays large.
 */
const styles = StyleSheet.create({
  duty: { gap: 6, paddingVertical: 10 },
  badges: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  role: { flexShrink: 1 },
  specification: { gap: 4, paddingVertical: 6 },
  add: { marginVertical: -10 },
  skill: {
    paddingVertical: 10,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.iconGrayBackground,
  },
});
