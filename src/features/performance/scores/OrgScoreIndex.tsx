import { useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { useOptions } from '@/patterns/forms/useOptions';
import { about, rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { getUnitPermissions, unitsOf } from '@/patterns/workingUnit/useWorkingUnit';
import { useUser } from '@/session/useUser';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { hasScores } from './figures';
import { getLandingKPIdata, type ScoreKind } from './kind';
import { theUnit } from './operations';
import { ScoreSummary } from './ScoreSummary';

/** The score of a business unit. The units are those in which the user may work. */
export function OrgScoreIndex({ kind }: { kind: ScoreKind }) {
  const user = useUser();
  const { control } = useForm<{ businessUnit: DropDownOption | null }>({
    defaultValues: { businessUnit: null },
  });
  const unit = useWatch({ control, name: 'businessUnit' })?.value;
  const units = useOptions(
    async () => {
      const rows = rowsOf(await getUnitPermissions(user.intErpUserId));
      return rows && unitsOf(rows);
    },
    { when: 'open' },
  );
  const { data: scores, busy } = useLoad(() => getLandingKPIdata(user, kind, theUnit(unit)), {
    ...about(unit),
    bad: 'keep',
  });
  return (
    <>
      <View style={{ padding: 16 }}>
        <CustomDropDownNew
          name="businessUnit"
          control={control}
          label="Vusk Resource All Business Units"
          data={units.data}
        />
      </View>
      <LoadingContainer isLoading={busy} />
      {hasScores(scores) && <ScoreSummary scores={scores} caption="KPI Score" />}
    </>
  );
}
