/*
 * Opens each listed screen for a user whose current workplace group was switched to 99, and
 * collects the groups that the requests name in query or body. The set must equal the own group
 * alone: a request for 99 would add a second member, and no group at all would leave it empty.
 */
import { allAnswered, openApp } from '@testing/app';
import { sandbox } from '@testing/sandbox';
import type { To } from '@/patterns/screens';
import { rootStore } from '@/store/RootStore';

const LOOKED_AT = 99;

/** The workplace groups that the requests so far have named. */
const groupsAsked = () =>
  new Set(
    sandbox
      .received()
      .flatMap(({ query, body }) => Object.entries({ ...query, ...(body as object | undefined) }))
      .filter(([name]) => /workplaceGroupId$/i.test(name))
      .map(([, group]) => Number(group)),
  );

test.each<{ at: To }>([
  { at: ['CreateEditLeaveApplication', { leaveDetails: {} }] },
  { at: ['LoanApplicationMainIndex'] },
  { at: ['IOUApplicationMainIndex'] },
  { at: ['PayslipDetails'] },
  { at: ['CafeteriaManageIndex'] },
  { at: ['LocationAndDeviceMainIndex'] },
])(
  'whoever looks at another workplace group opens $at.0 as an employee of the own one',
  async ({ at }) => {
    sandbox.reset('nothing yet');
    await openApp({
      as: 'salma',
      at,
      // The own group is copied aside before 99 overwrites it; the expectation reads that copy.
      before() {
        const { user } = rootStore;
        const own = { originalWorkplaceGroupId: user.intWorkplaceGroupId };
        rootStore.userInfoSave({ ...user, ...own, intWorkplaceGroupId: LOOKED_AT });
      },
    });
    await allAnswered();
    expect([...groupsAsked()]).toEqual([rootStore.user.originalWorkplaceGroupId]);
  },
);
