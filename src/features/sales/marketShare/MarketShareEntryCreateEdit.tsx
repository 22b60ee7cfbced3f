/*
 * Enters market share for a month, or changes what was stored for a range of days, on one form
 * with a quantity per company. Creating first finds the user's territory, then the companies for
 * it; editing loads the stored rows and fills the form from them. Both hand their rows to
 * `ShareForm`, which names each input by its row's place, and the functions that build the body
 * read the quantities back by that same place. The rows must therefore keep their order between
 * showing and sending.
 */
import { useForm } from 'react-hook-form';
import type { Control, UseFormReturn } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { Id } from '@/network/answers';
import { useAction, type Action } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { CardForm } from '@/patterns/forms/CardForm';
import type { Field } from '@/patterns/forms/Fields';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList, useLoad, type Load } from '@/patterns/loading/useLoad';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { Card } from '@/ui/Card';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { FigureInput } from '@/ui/fields/FigureInput';
import { MONTH_CHOICES } from '@/ui/format/dates';
import { orNA } from '@/ui/format/fallbacks';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { NoData } from '@/ui/NoData';
import { COLORS } from '@/ui/theme';
import { getOwnTerritory } from '../lookUps';
import { changedRows, newRows, quantitiesOf, type ShareValues } from './body';
import { createMarketShare, editMarketShare, getCompanies, getMarketShareRows } from './operations';
import { monthOf, yearDDL, type MarketShareRow } from './records';

/**
 * Identifies the stored rows to edit: they are found by territory and days, not by a number of
 * their own.
 */
type Stored = { territoryId: Id; fromDate: string; toDate: string };

/**
 * The mode is settled once, here, and each mode is its own component, so the hooks of one never
 * run conditionally inside the other.
 */
export function MarketShareEntryCreateEdit({
  route,
}: ScreenProps<(Stored & { isEdit: true }) | undefined>) {
  // Opened from the list's add button there is no `isEdit`, which leads to `Create`. The empty
  // dates satisfy the type of `Edit`'s props.
  const { isEdit, territoryId, fromDate = '', toDate = '' } = route.params;
  return isEdit ? <Edit {...{ territoryId, fromDate, toDate }} /> : <Create />;
}

/**
 * Shared by both modes, which differ in the text shown on success. `as const` keeps `tone` a
 * literal.
 */
const says = (done: string) =>
  ({
    done: serverTextOr(done),
    otherwise: serverTextOr('Something Went Wrong!'),
    tone: 'warning',
  }) as const;

function Create() {
  const user = useUser();
  const form = useForm<ShareValues>();
  // Asks with the employee's number, whereas the market share list asks with the user's.
  const own = useLoad(() => getOwnTerritory(user, user.intEmployeeId), { when: 'open' });
  // Undefined until the territory has come, and also when none was found; the companies depend on
  // it, which is why it is passed to `about` below.
  const territoryId = own.data?.territoryId;
  const companies = useList(() => getCompanies(user, territoryId), {
    when: 'open',
    ...about(territoryId),
  });

  // Used by both the check and the call, so what is judged is what is sent. With quantities '5',
  // '' and '0' one row remains; with nothing above 0 the list is empty and saving is refused with
  // 'Add Quantity'.
  const rowsToSend = (values: ShareValues) => newRows(companies.rows, values, user, territoryId);
  const save = useAction({
    refuse: (values: ShareValues) => (rowsToSend(values).length > 0 ? undefined : 'Add Quantity'),
    call: (values) => createMarketShare(rowsToSend(values)),
    // JavaScript counts months from 0, hence the -1: year 2024 and month 3 give 1 March 2024.
    // Date.UTC fixes that to midnight UTC, whatever the device's time zone.
    tab: ({ month, year }) => new Date(Date.UTC(Number(year?.value), Number(month?.value) - 1)),
    says: says('Successfully Created!'),
    back: 1,
  });

  const choice = { as: 'choice', required: true } as const;
  return (
    <ShareForm
      form={form}
      head={[
        { ...choice, name: 'month', label: 'Month', options: MONTH_CHOICES },
        { ...choice, name: 'year', label: 'Year', options: yearDDL() },
      ]}
      companies={companies.rows}
      load={own.failed ? own : companies}
      none={own.answered && !own.data ? 'No sales territory was found for you.' : undefined}
      button="Save"
      save={save}
    />
  );
}

/**
 * The rest pattern leaves `range` with just the two dates, the shape `getMarketShareRows` takes
 * beside the territory.
 */
function Edit({ territoryId, ...range }: Stored) {
  const user = useUser();
  const list = useList(() => getMarketShareRows(user, territoryId, range), {
    when: 'open',
    ...about(territoryId, range.fromDate, range.toDate),
  });
  const { rows } = list;
  // `values`, unlike `defaultValues`, follows later changes, so the inputs fill in when the rows
  // arrive after the first render. Fresh rows with other quantities would also replace what was
  // typed.
  const form = useForm<ShareValues>({ values: quantitiesOf(rows) });
  const save = useAction({
    // Has no `refuse`, unlike creating: rows set to 0 are sent too, as that is how a stored
    // quantity is cleared.
    call: (values: ShareValues) => editMarketShare(changedRows(rows, values, user)),
    isRepeatable: true,
    says: says('Successfully Edited!'),
    back: 1,
  });
  return <ShareForm form={form} companies={rows} load={list} button="Edit" save={save} />;
}

type Props = {
  /**
   * Owned by the caller, which needs the values to build its rows.
   */
  form: UseFormReturn<ShareValues>;
  /** Month and year, where they are to be chosen. */
  head?: Field<ShareValues>;
  /**
   * Their order decides the input names, so pass the same list that the body is built from.
   */
  companies: readonly MarketShareRow[];
  /** Why there are no companies. */
  none?: string;
  /**
   * When creating, this is the territory's load if that failed, otherwise that of the companies,
   * so the failure shown is the earlier one.
   */
  load: Load;
  button: string;
  save: Action<[ShareValues]>;
};

/**
 * The absence of `head` stands for editing, and that is when each card shows its stored month. A
 * failed load takes precedence over `none`, so an error is not reported as an absence. Sending
 * needs at least one company and no load under way.
 */
function ShareForm({ form, head, companies, none, load, button, save }: Props) {
  return (
    <CardForm
      title="Market Share Create/Edit"
      pinned={<LoadingContainer isLoading={load.busy || save.busy} />}
      form={form}
      cards={[
        head !== undefined && { fields: [head] },
        load.failed ? <LoadFailed of={load} /> : none !== undefined && <NoData text={none} />,
        ...companies.map((company, at) => (
          <CompanyCard
            key={at}
            company={orNA(company.companyName)}
            month={head === undefined ? monthOf(company) : ''}
            name={`quantity${at}`}
            control={form.control}
          />
        )),
      ]}
      button={button}
      canSend={companies.length > 0 && !load.busy}
      onSend={save.run}
      busy={save.busy}
    />
  );
}

type CardProps = {
  company: string;
  /** Of what was stored: a range of days may hold a company more than once. */
  month: string;
  /**
   * The template type matches the keys of `ShareValues`, so a misspelt input name fails to
   * compile.
   */
  name: `quantity${number}`;
  control: Control<ShareValues>;
};

/**
 * An empty `month` drops out of both the card and the spoken label. The label names the company
 * because the visible 'Quantity' is the same on all cards; with a month it also tells apart two
 * rows of one company.
 */
const CompanyCard = ({ company, month, name, control }: CardProps) => (
  <Card style={styles.company}>
    <View style={styles.half}>
      <CustomTextNew text="Company Name" txtSize={12} lineHight={18} txtColor={COLORS.black} />
      <CustomTextNew text={company} subTxt lineHight={20} />
      {month !== '' && <CustomTextNew text={month} txtSize={12} lineHight={18} subTxt />}
    </View>
    <View style={styles.half}>
      <FigureInput
        control={control}
        name={name}
        label="Quantity"
        aria-label={`Quantity of ${company}${month && ` in ${month}`}`}
        keyboardType="number-pad"
      />
    </View>
  </Card>
);

const styles = StyleSheet.create({
  company: { flexDirection: 'row', alignItems: 'center', gap: 16, paddingVertical: 12 },
  half: { flex: 1 },
});
