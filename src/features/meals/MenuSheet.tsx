/*
 * Shows the menu by day in a sheet that the caller opens and closes.
 */
import { ScrollView } from 'react-native';
import { CustomTextNew } from '@/ui/CustomTextNew';
import { DataTable, type TableColumn } from '@/ui/DataTable';
import { orText } from '@/ui/format/fallbacks';
import { Sheet } from '@/ui/Sheet';
import type { CafeteriaMenuRow } from './operations';

const COLUMNS: TableColumn<CafeteriaMenuRow>[] = [
  {
    title: 'Day',
    width: 1,
    // Drawn as a text of its own to get the smaller size; the menu column returns a plain string.
    cell: ({ strDayName }) => (
      <CustomTextNew text={orText(strDayName)} subTxt txtSize={13} lineHight={20} />
    ),
  },
  { title: 'Menu List', width: 2, cell: ({ strMenuList }) => orText(strMenuList) },
];

type Props = {
  open: boolean;
  onClose: () => void;
  /** Missing until there is a menu. */
  rows: readonly CafeteriaMenuRow[] | undefined;
};

/**
 * The sheet opens even without rows and is then empty below its title. The share 1 / 1.2 is about
 * 0.83.
 */
export const MenuSheet = ({ open, onClose, rows }: Props) => (
  <Sheet open={open} onClose={onClose} title="Menu List" share={1 / 1.2} fade={250}>
    <ScrollView>{rows && <DataTable look="lines" columns={COLUMNS} rows={rows} />}</ScrollView>
  </Sheet>
);
