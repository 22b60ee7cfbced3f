import { useState, type ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { useOptions } from '@/patterns/forms/useOptions';
import { RecordList } from '@/patterns/lists/RecordList';
import { rowsOf, useLoad } from '@/patterns/loading/useLoad';
import { useOpen, type To } from '@/patterns/screens';
import { useWorkingUnit } from '@/patterns/workingUnit/useWorkingUnit';
import { firstId } from '@/session/subject';
import { CardLine, DocumentCard } from '@/ui/DocumentCard';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { COLORS } from '@/ui/theme';
import { useBuyer } from '../buyer';
import { getPlantDDL } from '../lookUps';
import { getPendingApprovalList, type PendingApproval, type TransactionType } from './operations';

export type PendingKind = {
  title: string;
  type: TransactionType;
  /** Stands in the pick list until a plant is chosen. */
  placeholder?: string;
  /** What a card shows under the document's code. */
  lines: (row: PendingApproval) => ReactNode;
  /** `plantId` is the plant that the row was listed for. */
  opens: (row: PendingApproval, plantId: number) => To;
};

export const PENDING = {
  text: 'Pending',
  colours: { background: COLORS.warning },
};

/** A whole screen: the documents of one kind that wait for the user, in the plant that is picked. */
export function PendingByPlant({ title, type, placeholder, lines, opens }: PendingKind) {
  const { businessUnitId, erpUserId } = useBuyer();
  // The menu in front of this chooses one, but may not have come to it yet.
  useWorkingUnit({ enabled: firstId(businessUnitId) === undefined });
  const open = useOpen();
  const { control, getValues, setValue } = useForm<{ plant?: DropDownOption }>();
  // Counted, so that picking the same plant again asks again.
  const [picks, setPicks] = useState(0);
  const refresh = [businessUnitId, picks];
  const plants = useOptions(() => getPlantDDL(erpUserId, businessUnitId), { refresh });

  const plantOnView = () => Number(getValues('plant')?.value);
  // The cards stay until those of the next plant come.
  const { data: listed, ...load } = useLoad(
    async () => {
      const plantId = plantOnView();
      const rows = rowsOf(await getPendingApprovalList(businessUnitId, plantId, erpUserId, type));
      return rows && { plantId, rows };
    },
    { refresh, enabled: picks > 0 },
  );
  const isOfPlant = load.busy || listed?.plantId === plantOnView();

  function pick(plant: DropDownOption) {
    setValue('plant', plant);
    setPicks(picks + 1);
  }

  return (
    <RecordList
      title={title}
      tabs={
        <View style={styles.plant}>
          <CustomDropDownNew
            name="plant"
            control={control}
            label="Plant"
            placholder={placeholder}
            data={plants.data}
            retry={plants.retry}
            onChange={pick}
          />
        </View>
      }
      list={{ ...load, rows: (isOfPlant && listed?.rows) || [] }}
      card={(row) => (
        <DocumentCard
          head={<CardLine as="title" text={row.strCode} />}
          status={PENDING}
          onPress={() => open(opens(row, listed!.plantId))}
        >
          {lines(row)}
        </DocumentCard>
      )}
      wait="over"
      empty={{ from: 'never' }}
    />
  );
}

const styles = StyleSheet.create({ plant: { paddingHorizontal: 16, paddingTop: 12 } });
