/*
 * Lets the user choose a business unit and shows the summary of that unit's score. The choice
 * lives in a small form; watching it redraws the component, and the load then asks with the unit
 * chosen. The summary appears only when the report holds at least one group besides its totals.
 */
import { useForm, useWatch } from 'react-hook-form';
import { View } from 'react-native';
import { Fields } from '@/patterns/forms/Fields';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useLoad } from '@/patterns/loading/useLoad';
import { useGrantedUnits } from '@/patterns/workingUnit/useWorkingUnit';
import { useUser } from '@/session/useUser';
import type { DropDownOption } from '@/ui/fields/options';
import { LoadingContainer } from '@/ui/LoadingContainer';
import { hasScores } from './figures';
import { getLandingKPIdata, type ScoreKind } from './kind';
import { theUnit } from './operations';
import { ScoreSummary } from './ScoreSummary';

/** The score of a business unit. The units are those in which the user may work. */
export function OrgScoreIndex({ kind }: { kind: ScoreKind }) {
  const user = useUser();
  const form = useForm<{ businessUnit: DropDownOption | null }>({
    defaultValues: { businessUnit: null },
  });
  // Undefined until a unit is chosen, because the form starts with null.
  const unit = useWatch({ control: form.control, name: 'businessUnit' })?.value;
  const units = useGrantedUnits();
  // theUnit sends the same id twice, as the business unit and as the one the KPIs are for.
  const report = useLoad(() => getLandingKPIdata(user, kind, theUnit(unit)), {
    ...about(unit),
    bad: 'keep',
  });
  const scores = report.data;
  return (
    <>
      <View style={{ padding: 16 }}>
        <Fields
          form={form}
          fields={[
            {
              name: 'businessUnit',
              as: 'choice',
              label: 'Vusk Resource All Business Units',
              from: units,
              // Reloads the score and not the list of units. Nothing here waits for the result,
              // hence void.
              onAgain: () => void report.reload(),
            },
          ]}
        />
      </View>
      <LoadingContainer isLoading={report.busy} />
      <LoadFailed of={report} over={hasScores(scores)} text="This score could not be loaded." />
      {hasScores(scores) && <ScoreSummary scores={scores} caption="KPI Score" />}
    </>
  );
}
