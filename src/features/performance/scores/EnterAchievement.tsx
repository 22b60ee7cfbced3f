/*
 * Takes achievements and remarks for the periods of one KPI and sends only those periods in which
 * something was typed. `EnterAchievement` checks that the route brought a KPI, and `Entry` then
 * loads the rows, holds the form and saves. Field names carry the target id, both where the fields
 * are drawn and where `handleSave` reads them, and this ties each text to its row.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/patterns/acting/useAction';
import { serverTextOr } from '@/patterns/acting/words';
import { NoRecord } from '@/patterns/details/NoRecord';
import { Fields } from '@/patterns/forms/Fields';
import { LoadFailed } from '@/patterns/loading/LoadFailed';
import { about, useList } from '@/patterns/loading/useLoad';
import { Page } from '@/patterns/Page';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { BarLink } from '@/ui/blocks';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { orText } from '@/ui/format/fallbacks';
import { Icon } from '@/ui/Icon';
import { COLORS } from '@/ui/theme';
import { showToast } from '@/ui/toast';
import { enteredKpi, KpiCard } from './KpiCard';
import {
  getTargetVsAchievementById,
  saveTargetVsAchievement,
  type Achievement,
  type KpiGroup,
  type KpiRow,
  type TargetVsAchievementRow,
} from './operations';
import { Period } from './parts';

const TITLE = 'Achievement Entry';

type Params = { perItem: KpiGroup; infoItem: KpiRow };

export const EnterAchievement = ({ route }: ScreenProps<Params>) => {
  // The check stands outside `Entry` because hooks must not be called conditionally. `Entry` is
  // mounted only with a KPI, so its hooks can read `kpi` without testing it. A missing `perItem`
  // is allowed and merely leaves `bsc` undefined.
  const { perItem, infoItem } = route.params;
  return infoItem ? <Entry bsc={perItem?.bsc} kpi={infoItem} /> : <NoRecord title={TITLE} />;
};

/** What is left empty here stays as it is on the server, whose values are not shown. */
function Entry({ bsc, kpi }: { bsc: KpiGroup['bsc']; kpi: KpiRow }) {
  const user = useUser();
  const list = useList<TargetVsAchievementRow>(() => getTargetVsAchievementById(user, kpi), {
    ...about(kpi.intYearId, kpi.kpiId),
    bad: 'keep',
  });
  const { rows } = list;
  // By target, so that a reload leaves what has been typed where it belongs.
  const form = useForm<Record<string, string>>();

  // User and KPI are taken from the component, so `run` needs only the typed periods.
  const save = useAction({
    call: (typed: Achievement[]) => saveTargetVsAchievement(user, kpi, typed),
    isRepeatable: true,
    says: {
      done: serverTextOr('Saved successfully'),
      otherwise: serverTextOr('Something went wrong.'),
    },
    back: 1,
  });

  // Two cases end with a warning and send nothing: no period has been loaded, or nothing has been
  // typed in any of them.
  function handleSave(values: Record<string, string>) {
    if (rows.length === 0) return showToast('There is no period to save', 'warning');
    // `|| undefined` turns an empty text into undefined, so that `??` in the filter moves on to
    // the remarks. A period with '' and 'Late' is kept for its remark, and one with two empty
    // texts is dropped. An achievement of '0' is a text that is not empty, so it counts as typed.
    const typed = rows
      .map((row) => ({
        row,
        achievement: values[`achievement${row.intTargetId}`] || undefined,
        remarks: values[`remarks${row.intTargetId}`] || undefined,
      }))
      .filter(({ achievement, remarks }) => achievement ?? remarks);
    if (typed.length === 0) return showToast('Please enter an achievement', 'warning');
    save.run(typed);
  }

  // `handleSubmit` only returns a handler, hence the second pair of brackets, and `void` discards
  // the promise that handler gives. The Save link is there before any rows have come, which is why
  // `handleSave` has to deal with an empty list.
  return (
    <Page
      title={TITLE}
      bar={{
        components: <BarLink text="Save" onPress={() => void form.handleSubmit(handleSave)()} />,
        isLoading: save.busy,
      }}
      form={form}
      isHeld={save.busy}
    >
      <KpiCard reading={enteredKpi} bsc={bsc} row={kpi} figures="under" />
      <LoadFailed of={list} />
      {rows.map(({ intTargetId, strFrequencyValue, numTarget }, at) => (
        <Period key={at} name={orText(strFrequencyValue)} target={numTarget}>
          <Fields
            form={form}
            fields={[
              { name: `achievement${intTargetId}`, as: 'number', label: 'Achievement' },
              { name: `remarks${intTargetId}`, as: 'text', label: 'Remarks' },
            ]}
          />
          <Attachment />
        </Period>
      ))}
    </Page>
  );
}

/** Nothing takes a file for a period yet. */
const Attachment = () => (
  <View aria-disabled style={styles.upload}>
    <CustomTextNew text="Upload File" subTxt />
    <View style={styles.attachment}>
      <Icon name="plus" size={18} color={COLORS.lightGray} />
      <CustomTextNew text="Attachment" txtColor={COLORS.lightGray} />
    </View>
  </View>
);

/**
 * The upload row sets its label and the attachment at opposite edges.
 */
const styles = StyleSheet.create({
  upload: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  attachment: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
