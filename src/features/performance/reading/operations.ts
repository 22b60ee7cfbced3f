/*
 * Asks for core values and competencies by id, and describes what comes back. Both answers are
 * lists, also for a single id, so a reader of one record takes the first row. The business unit is
 * that of the user passed in.
 */
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { UserInfo } from '@/store/models/user';

/** In place of an id. */
export const ALL = 0;

/**
 * The sign can be absent or null, so readers compare it with true instead of relying on a plain
 * boolean.
 */
export type Behaviour = Answered<{ demonstratedBehaviour: string; isPositive: boolean }>;

export type CoreValueDetails = Answered<{
  objHeader: Answered<{
    coreValueName: string;
    coreValueDefinition: string;
    statement: string;
  }>;
  objListRow: Behaviour[];
  objListRowNeg: Behaviour[];
}>;

export const getCoreValuesById = operation<[UserInfo, id: Id], CoreValueDetails[]>({
  get: apiEndpoints.GetCoreValuesById,
  // For the whole library in unit 4 this sends coreValueId=0&businessUnitId=4.
  query: (user, coreValueId) => ({ coreValueId, businessUnitId: user.intBusinessUnitId }),
});

export type CompetencyDetails = Answered<{
  objCompetency: Answered<{ competencyName: string; competencyDefinition: string }>;
  objDemo: Behaviour[];
}>;

export const getCompetencydetailsById = operation<[UserInfo, id: Id], CompetencyDetails[]>({
  get: '/PMS/GetCompetencydetailsById',
  query: (user, competencyId) => ({ competencyId, businessUnitId: user.intBusinessUnitId }),
});
