import { useEffect, useState } from 'react';
import { asList } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { editionOf, workplaceGroupOf } from '@/session/edition';
import { useUser } from '@/session/useUser';
import { chooseUnit } from '@/session/workingUnit';
import type { UserInfo } from '@/store/models/user';
import { rootStore } from '@/store/RootStore';
import type { DropDownOption } from '../fields/options';
import { orText } from '../format/fallbacks';
import { PickWindow } from '../layers/PickWindow';

type Workplace = DropDownOption<{ sbuId?: number | null }>;

export type PickerProps = {
  subTitleData?: readonly Workplace[];
  /** Runs as the list opens, and asks again for a `subTitleData` that failed to come. */
  retry?: () => void;
  /** What `subTitleData` offers, and so where a pick is written: `sbu`, or the user's record. */
  picks?: 'unit' | 'workplace group';
  /** Called with true after each pick. */
  setRerender?: (rerender: boolean) => void;
};

type Group = { intWorkplaceGroupId: number; strWorkplaceGroup: string };

const orElse = (id: number | null, fallback: number) => (id === null || id === 0 ? fallback : id);

const getWorkplaceGroups = operation<[UserInfo], Group[]>({
  get: apiEndpoints.QuillmoranAllDDL,
  query: (user) => ({
    DDLType: 'WorkplaceGroup',
    BusinessUnitId: orElse(user.intBusinessUnitId, 4),
    WorkplaceGroupId: orElse(workplaceGroupOf(user), 8),
    intId: user.intEmployeeId,
  }),
});

// Each writes its own record only: a unit's id in the workplace group would spoil later queries.
const write = {
  unit: chooseUnit,
  'workplace group': ({ value, label }: Workplace) =>
    rootStore.userInfoSave({
      ...rootStore.user,
      intWorkplaceGroupId: Number(value),
      strWorkplaceGroup: label,
    }),
};

const titles = { unit: 'Business Unit', 'workplace group': 'Workplace Group' };

type Props = PickerProps & { open: boolean; onClose: () => void; current: string };

/** Offers the screen's list. On the shared root a screen without one gets the user's workplace groups. */
export function WorkplacePicker(props: Props) {
  const { open, onClose, current, subTitleData, picks = 'unit', setRerender } = props;
  const hasOwnList = subTitleData !== undefined && subTitleData.length > 0;
  const offersGroups = editionOf(useUser()) === 'shared' && !hasOwnList;
  const groups = useGroups(offersGroups && open);
  const kind = offersGroups ? 'workplace group' : picks;

  return (
    <PickWindow
      open={open}
      onClose={onClose}
      title={titles[kind]}
      options={offersGroups ? groups : subTitleData}
      isLoading={offersGroups && !groups}
      isChosen={({ label }) => orText(label).trim() === current.trim()}
      onPick={(choice) => {
        write[kind](choice);
        setRerender?.(true);
      }}
    />
  );
}

function useGroups(isWanted: boolean) {
  const [groups, setGroups] = useState<Workplace[]>();
  useEffect(() => {
    if (!isWanted) return;
    let isLatest = true;
    void getWorkplaceGroups(rootStore.user).then((answer) => {
      if (isLatest) setGroups(asList<Group>(answer).map(asChoice));
    });
    return () => void (isLatest = false);
  }, [isWanted]);
  return groups;
}

const asChoice = (group: Group) => ({
  value: group.intWorkplaceGroupId,
  label: group.strWorkplaceGroup,
});
