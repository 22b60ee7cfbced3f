/*
 * Turns profile and dashboard data into the fact sections of a profile page. Personal, contact and
 * administration facts come from the profile view, bank facts from their own record, and working
 * time, service and managers from the dashboard's day. The sections load nothing and settle for
 * each value what to show in its place when it is blank. Where pages differ in that wording, the
 * caller passes it in.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { EmployeeDashboard } from '@/features/dashboards/public';
import { trimmed, type Id } from '@/network/answers';
import type { BankDetail, ProfileView } from '@/patterns/people/profile';
import { editionOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { date_formaterWithoutYear, time_count_down } from '@/ui/format/dates';
import { dateOr, orNA, orText, timeOr } from '@/ui/format/fallbacks';
import { Lines } from '@/ui/Lines';
import { PersonRow } from '@/ui/PersonRow';
import { COLORS } from '@/ui/theme';
import { Entry, Section } from './parts';

// The sections of facts from which a member's profile and the own one are put together.

type Viewed = { view: ProfileView };
/**
 * The day itself must be given, so a caller without dashboard data passes an empty object, and
 * every field then falls back.
 */
type Dated = { day: NonNullable<EmployeeDashboard['employeeDashboardViewModel']> };

/** `absent` stands in for a missing length of service or name. */
type Worded = Dated & { absent: string };

/**
 * The personal mail may stand in either of two fields. Trimming makes one of nothing but spaces
 * count as blank, so the second field gets its turn; if both are blank the result is falsy and
 * callers can chain a fallback.
 */
export const personalMailOf = (view: ProfileView) =>
  trimmed(view.strPersonalMail) || trimmed(view.strPersonalEmail);

/** The top of the page; `children` are its head. */
export function Personal(props: Viewed & { noBirthday: string; children: ReactNode }) {
  const { view, noBirthday, children } = props;
  // An absent date becomes null for the formatter, and an empty result gives way to the caller's
  // word, such as "N/A" on the own profile.
  const birthday = date_formaterWithoutYear(view.dteDateOfBirth ?? null) || noBirthday;
  return (
    <>
      <View style={styles.head}>{children}</View>
      <Section>
        <Lines>
          <Entry icon="business-center" values={[[orText(view.strDepartment), 'Department']]} />
          <Entry icon="cake" values={[[birthday, 'Date of Birth']]} />
          <Entry
            icon="person"
            values={[
              [orText(view.strGender), 'Gender'],
              [orText(view.strReligion), 'Religion'],
            ]}
          />
        </Lines>
      </Section>
    </>
  );
}

export function ContactInfo({ view }: Viewed) {
  const mail = personalMailOf(view) || orText(view.strOfficeMail, '---');
  const phone = orText(view.strPersonalMobile) || orText(view.strOfficeMobile, '---');
  return (
    <Section title="Contact Info">
      <Lines>
        <Entry icon="email" values={[[mail, 'Email']]} />
        <Entry icon="phone" values={[[phone, 'Phone']]} />
      </Lines>
    </Section>
  );
}

/**
 * The bank record may be null or undefined, so every field is read with `?.`; without a record the
 * card keeps its shape and shows orNA's text in each place.
 */
export const BankInformation = ({ bank }: { bank: BankDetail | null | undefined }) => (
  <Section title="Bank Information">
    <Lines style={styles.card}>
      <View style={styles.bank}>
        <CustomTextNew text={orNA(bank?.strBankWalletName)} txtStyle={styles.bankName} />
        <CustomTextNew text={orNA(bank?.strBranchName)} subTxt txtSize={13} lineHight={19} />
      </View>
      <Entry
        icon="tour"
        values={[
          [orNA(bank?.strRoutingNo), 'Routing Number'],
          [orNA(bank?.strSwiftCode), 'SWFIT Code'],
        ]}
      />
      <Entry icon="account-circle" values={[[orNA(bank?.strAccountName), 'Account Name']]} />
      <Entry icon="account-circle" values={[[orNA(bank?.strAccountNo), 'Account Number']]} />
    </Lines>
  </Section>
);

export function TimeCalendar({ day }: Dated) {
  const worked = time_count_down(trimmed(day.checkIn), trimmed(day.checkOut));
  const ends = [day.calendarStartTime, day.calendarEndTime].map((time) => timeOr(time));
  // With neither time known there is a single "N/A", not one on each side of the dash. With only
  // one known, the dash stays and orNA fills the other side.
  const hours = ends.some(Boolean) ? ends.map(orNA).join(' - ') : 'N/A';
  return (
    <Section title="Time Calendar">
      <Lines>
        <Entry icon="watch-later" values={[[worked, 'Today Working Period']]} />
        <Entry icon="hourglass-bottom" values={[[hours, 'General Calendar']]} />
      </Lines>
    </Section>
  );
}

/**
 * `absent` words only the length of service; the two dates say "N/A" whatever the caller passes.
 * The own profile passes an empty string and so leaves the length blank.
 */
export const ActivityHistory = ({ day, absent }: Worded) => (
  <Section title="Activity History">
    <Lines>
      <Entry icon="lightbulb" values={[[orText(day.serviceLength, absent), 'Length of Service']]} />
      <Entry
        icon="today"
        values={[
          [dateOr(day.joiningDate, 'N/A'), 'Joining Date'],
          [dateOr(day.confirmationDate, 'N/A'), 'Confirmation Date'],
        ]}
      />
    </Lines>
  </Section>
);

export function MyManager({ day, absent }: Worded) {
  // The client edition leaves out the dotted supervisor; other editions show the row between the
  // manager and the supervisor.
  const hasDotted = editionOf(useUser()) !== 'client';
  // A plain function that returns a row, not a component. A nameless person keeps the row and the
  // role, with `absent` in place of the name.
  const row = (role: string, name: unknown, photo: Id) => (
    <PersonRow photo={photo} name={orText(name, absent)} lines={[role]} style={styles.manager} />
  );
  return (
    <Section title="My Manager">
      <Lines>
        {row('Manager', day.lineManager, day.intLineManagerImageUrlId)}
        {hasDotted &&
          row('Dotted Supervisor', day.dottedSupervisor, day.intDottedSupervisorImageUrlId)}
        {row('Supervisor', day.supervisor, day.intSupervisorImageUrlId)}
      </Lines>
    </Section>
  );
}

export function Administration({ view }: Viewed) {
  // The order written here is the order on the screen, since Object.entries follows insertion for
  // keys like these. Each label is also the React key, so no two may be the same. The joining date
  // is formatted here because orNA, applied to all values below, only fills in for blanks.
  const facts = {
    'Business Unit': view.strBusinessUnitName,
    'Workplace Group': view.strWorkplaceGroupName,
    Workplace: view.strWorkplaceName,
    'Payroll Group': view.strPayrollGroupName,
    'Payscale Grade': view.strPayscaleGradeName,
    'Calendar Type': view.strCalenderType,
    'Calendar Name': view.strCalenderName,
    'Joining Date': dateOr(view.dteJoiningDate),
    'Employee Type': view.strEmploymentType,
  };
  return (
    <Section title="Administration Information">
      <Lines>
        {Object.entries(facts).map(([label, value]) => (
          <Text key={label} style={styles.fact}>
            {`${label}    `}
            <Text style={styles.value}>{orNA(value)}</Text>
          </Text>
        ))}
      </Lines>
    </Section>
  );
}

/**
 * `value` sets just colour and weight: it styles a Text nested in `fact`, which passes its font
 * size and line height down.
 */
const styles = StyleSheet.create({
  head: { paddingHorizontal: 16 },
  card: {
    marginVertical: 6,
    paddingHorizontal: 14,
    paddingBottom: 4,
    borderWidth: 1,
    borderColor: COLORS.offDay,
    borderRadius: 12,
  },
  bank: { paddingVertical: 12 },
  bankName: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
  manager: { paddingVertical: 10 },
  fact: { paddingVertical: 10, color: COLORS.graySubText, fontSize: 14, lineHeight: 20 },
  value: { color: COLORS.textNewBold, fontWeight: '600' },
});
