import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { asList, trimmed, type Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { useUser } from '@/session/useUser';
import { chooseUnit, clearUnit, useChosenUnit, type Unit } from '@/session/workingUnit';
import { useOptions } from '../forms/useOptions';
import { useList, type List, type LoadOptions } from '../loading/useLoad';

type OrganizationUnitPermission = {
  organizationUnitReffId?: number | null;
  organizationUnitReffName?: string | null;
  sbuId?: number | null;
};

/** The units that the ERP grants. */
const getUnits = operation<[erpUserId: Id], Unit[]>({
  get: apiEndpoints.GetOrganizationalUnitUserPermission,
  query: (ERPUserId) => ({ ERPUserId }),
  take: (body) => (Array.isArray(body) ? unitsIn(body) : undefined),
});

const unitsIn = (rows: unknown) =>
  asList<OrganizationUnitPermission>(rows).flatMap(
    ({ organizationUnitReffId: value, organizationUnitReffName: name, sbuId }) =>
      typeof value === 'number' && value !== 0 ? [{ value, label: trimmed(name), sbuId }] : [],
  );

/** Those units as a pick list, which has nothing to do with the working one. */
export function useGrantedUnits() {
  const { intErpUserId } = useUser();
  return useOptions(() => getUnits(intErpUserId), { when: 'open' });
}

export type WorkingUnit = {
  unit: Unit | undefined;
  units: Unit[];
  busy: boolean;
  /** Asks again for units that failed to come. */
  retry?: () => void;
  /** It is known by now which unit is chosen, or that there is none to choose. */
  isSettled: boolean;
};

/**
 * The unit that the user works in, and the units that the ERP grants. While the screen is in front
 * and no unit is chosen, the user's own is, if it is granted. So a slow answer changes nothing once
 * the screen is covered, or a unit has been picked.
 *
 * Home starts over with the own unit at each visit: `useClearedUnit(); useWorkingUnit();`.
 */
export function useWorkingUnit(options?: LoadOptions): WorkingUnit {
  const { intErpUserId, intBusinessUnitId } = useUser();
  const list = useList(() => getUnits(intErpUserId), { bad: 'keep', ...options });
  return useUnitAmong(
    list,
    list.rows.find(({ value }) => value === intBusinessUnitId),
  );
}

/** The same for another list, of which the `usual` one is chosen. */
export function useUnitAmong(
  { rows: units, busy, answered, retry }: List<Unit>,
  usual: Unit | undefined,
): WorkingUnit {
  const unit = useChosenUnit();
  const preset = unit ? undefined : usual;
  useFocusEffect(useCallback(() => preset && chooseUnit(preset), [preset]));
  return { unit, units, busy, retry, isSettled: unit !== undefined || (answered && !preset) };
}

/** For the screens from which modules are entered: a unit picked in one does not reach the next. */
export const useClearedUnit = () => useFocusEffect(clearUnit);
