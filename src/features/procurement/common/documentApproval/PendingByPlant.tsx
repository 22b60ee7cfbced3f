import { useState, type ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { dated, isOvertaken } from '@/patterns/lists/outOfReach';
import { RecordList } from '@/patterns/lists/RecordList';
import { useAsking } from '@/patterns/loading/useAsking';
import { rowsOf } from '@/patterns/loading/useLoad';
import { useOpen, type To } from '@/patterns/screens';
import { useLatest } from '@/patterns/useLatest';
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

type Loaded = {
  plants?: DropDownOption[];
  rows: PendingApproval[];
  rowsOfPlant: number;
  /** Only the documents are waited for in view, not the plants. */
  busy: boolean;
};

export const PENDING = {
  text: 'Pending',
  colours: { background: COLORS.warning },
};

/** A whole screen: the documents of one kind that wait for the user, in the plant that is picked. */
export function PendingByPlant({ title, type, placeholder, lines, opens }: PendingKind) {
  const { businessUnitId, erpUserId } = useBuyer();
  const open = useOpen();
  const { control, getValues, setValue } = useForm<{ plant?: DropDownOption }>();
  // Counted, so that picking the same plant again asks again.
  const [picks, setPicks] = useState(0);

  const [loaded, setLoaded] = useState<Loaded>({ rows: [], rowsOfPlant: 0, busy: false });
  const now = useLatest(loaded);
  const { retry } = useAsking(
    async (_question, isLatest) => {
      const hold = (parts: Partial<Loaded>) =>
        isLatest() && setLoaded((was) => ({ ...was, ...parts }));
      const plant = getValues('plant');
      const plants = rowsOf(await getPlantDDL(erpUserId, businessUnitId));
      hold({ plants: plants ?? [], busy: Boolean(plant) });
      if (!plant || !isLatest()) return Boolean(plants);

      const plantId = Number(plant.value);
      const rows = await dated(async () =>
        rowsOf(await getPendingApprovalList(businessUnitId, plantId, erpUserId, type)),
      );
      const { current: shown } = now;
      // What still waits stays on show when only the reload after an approval has failed.
      const isKept = !rows && shown.rowsOfPlant === plantId && isOvertaken(shown.rows);
      hold({ ...(!isKept && { rows: rows ?? [], rowsOfPlant: plantId }), busy: false });
      return Boolean(plants && rows);
    },
    { refresh: [businessUnitId, picks] },
  );
  const { plants, rows, rowsOfPlant, busy } = loaded;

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
            retry={retry}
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
