/*
 * Shows the people of one business unit, with a unit picker and a search by name. Two screens
 * share `UnitTeam` and differ in their route, wording and reloading. The chosen unit lives in the
 * form, but it is the counter `picks` that triggers a load, which then reads the unit from the
 * form. The loaded people are narrowed by the search text and passed to `TeamList`.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { getContactLanding } from '@/patterns/colleagues/operations';
import { useOptions } from '@/patterns/forms/useOptions';
import type { ListWait } from '@/patterns/lists/RecordList';
import { useSearch } from '@/patterns/lists/useSearch';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import { useUser } from '@/session/useUser';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { UNKNOWN } from '@/ui/format/fallbacks';
import { COLORS } from '@/ui/theme';
import { useNarrowed } from '../useNarrowed';
import { getEmpDdlData } from './operations';
import { TeamList, type MemberRoute } from './TeamList';

type Rules = {
  opens: MemberRoute;
  total: (loaded: number | undefined) => string;
  wait: ListWait[];
  /** Whoever comes back finds the own unit again, and no search. */
  startsAfresh?: boolean;
  /** Choosing a unit asks for the units again, too. */
  reloadsUnits?: boolean;
};

/**
 * The total is undefined before the first load, so this heading ends without a number, where the
 * other shows UNKNOWN.
 */
export const EmpManagement = () => (
  <UnitTeam
    opens="EmpMngAllEmp"
    total={(loaded) => `Total Employees ${loaded ?? ''}`}
    wait={['over']}
    startsAfresh
  />
);

export const EmpMangement = () => (
  <UnitTeam
    opens="AllEmployeeDetails"
    total={(loaded) => `Total Employee: ${loaded ?? UNKNOWN}`}
    wait={['over', 'below']}
    reloadsUnits
  />
);

/**
 * One shared array, so the rows keep the same identity from render to render while nothing is
 * loaded.
 */
const NOBODY: EmployeeContactRow[] = [];

const nameOf = (member: EmployeeContactRow) => member.EmployeeName;

/** The people of a chosen unit, loaded whole and searched on the device. */
function UnitTeam({ opens, total, wait, startsAfresh, reloadsUnits }: Rules) {
  const user = useUser();
  const search = useSearch();
  const own = { value: user.intBusinessUnitId ?? 0, label: user.strBusinessUnit ?? '' };
  const { control, getValues, setValue, reset } = useForm<{ businessUnit: DropDownOption }>({
    defaultValues: { businessUnit: own },
  });
  // Counts choices. Choosing the same unit again still raises it, and so loads again.
  const [picks, setPicks] = useState(0);

  // Without `reloadsUnits` the entry stays undefined and choices do not touch the units; with it
  // the entry goes 0, 1, 2 and each choice asks again.
  const units = useOptions(() => getEmpDdlData(user), { refresh: [reloadsUnits && picks] });
  // Reads the unit when the load runs, not when the screen was drawn, so a load after `reset` gets
  // the own unit.
  const members = useLoad(
    async () => rowsOf(await getContactLanding(user, getValues('businessUnit').value)),
    { refresh: [picks] },
  );
  const rows = useNarrowed(members.data ?? NOBODY, search.inputText, nameOf);

  // Done on leaving, so that the load on returning already asks for the own unit.
  const { close } = search;
  // The effect does nothing on focus and only returns a cleanup, which runs on blur. The callback
  // has to be memoized, or the cleanup would run on every render while the screen is focused.
  useFocusEffect(
    useCallback(
      () => () => {
        if (!startsAfresh) return;
        close();
        reset();
      },
      [startsAfresh, close, reset],
    ),
  );

  // The unit is set before the counter, so the load that the counter triggers finds the new one.
  function choose(unit: DropDownOption) {
    setValue('businessUnit', unit);
    setPicks((count) => count + 1);
  }

  // The total counts everybody loaded, not just the rows that match the search. The picker appears
  // only with two or more units. `question` changes with the unit or the search text: unit 3 and
  // "an" give "3 an". Opening a member closes the search on both screens.
  return (
    <TeamList
      search={{ ...search, inBar: true }}
      tabs={
        <View style={styles.head}>
          <CustomTextNew text={total(members.data?.length)} txtStyle={styles.total} />
          {units.data && units.data.length > 1 && (
            <CustomDropDownNew
              name="businessUnit"
              label="Business Unit"
              control={control}
              data={units.data}
              onChange={choose}
            />
          )}
        </View>
      }
      list={{
        ...members,
        rows,
        busy: members.busy || units.busy,
        question: `${getValues('businessUnit').value} ${search.inputText}`,
      }}
      wait={wait}
      opens={opens}
      onOpen={close}
    />
  );
}

const styles = StyleSheet.create({
  head: { gap: 10, paddingHorizontal: 16, paddingTop: 14, paddingBottom: 6 },
  total: { color: COLORS.textNewBold, fontSize: 16, lineHeight: 24, fontWeight: '600' },
});
