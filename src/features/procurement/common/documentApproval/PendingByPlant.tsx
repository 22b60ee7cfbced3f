import { useState, type ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { RecordList } from '@/patterns/lists/RecordList';
import { rowsOf } from '@/patterns/loading/useLoad';
import { useSteps } from '@/patterns/loading/useSteps';
import { useOpen, type To } from '@/patterns/screens';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import { COLORS } from '@/ui/theme';
import { useBuyer } from '../buyer';
import { CardLine, DocumentCard } from '../DocumentCard';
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

type Loaded = {
  plants: DropDownOption[];
  rows: PendingApproval[];
  rowsOfPlant: number;
  busy: boolean;
};

const PENDING = { text: 'Pending', colours: { text: COLORS.white, background: COLORS.warning } };

/** A whole screen: the documents of one kind that wait for the user, in the plant that is picked. */
export function PendingByPlant({ title, type, placeholder, lines, opens }: PendingKind) {
  const { businessUnitId, erpUserId } = useBuyer();
  const open = useOpen();
  const { control, getValues, setValue } = useForm<{ plant?: DropDownOption }>();
  // Counted, so that picking the same plant again asks again.
  const [picks, setPicks] = useState(0);

  const loaded = useSteps<Loaded>(
    async (hold) => {
      const plant = getValues('plant');
      const plants = rowsOf(await getPlantDDL(erpUserId, businessUnitId));
      hold({ plants: plants ?? [], busy: Boolean(plant) });
      if (!plant) return Boolean(plants);

      const plantId = Number(plant.value);
      const rows = rowsOf(await getPendingApprovalList(businessUnitId, plantId, erpUserId, type));
      hold({ rows: rows ?? [], rowsOfPlant: plantId, busy: false });
      return Boolean(plants && rows);
    },
    { again: [businessUnitId], refresh: [picks] },
  );
  const { plants, rows = [], rowsOfPlant = 0, busy = false } = loaded;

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
            data={plants}
            onChange={pick}
          />
        </View>
      }
      list={{ rows, busy, answered: !busy }}
      card={(row) => (
        <DocumentCard
          head={<CardLine as="title" text={row.strCode} />}
          status={PENDING}
          onPress={() => open(opens(row, rowsOfPlant))}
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
