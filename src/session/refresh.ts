import { commonURL } from '@/config';
import { asList } from '@/network/answers';
import { renew } from '@/network/renewal';
import type { UserInfo } from '@/store/models/user';
import { rootStore } from '@/store/RootStore';
import { editionOf } from './edition';
import { getMenuPermissionAPI } from './operations';
import { firstId } from './subject';

/** The group's own business unit, for which the employee drawer has rules of its own. */
const HEAD_UNIT = 4;

export const isOfHeadUnit = ({ intBusinessUnitId }: Pick<UserInfo, 'intBusinessUnitId'>) =>
  intBusinessUnitId === HEAD_UNIT;

/** Where its people work unless their record says otherwise. The root is meant to change, too. */
const HEADQUARTERS = {
  intWorkplaceGroupId: 8,
  strWorkplaceGroup: 'Dreswick Ltd.',
  intWorkplaceId: 28,
  strWorkplace: 'Dreswick Headquarters',
  originalWorkplaceGroupId: 8,
  strUrl: commonURL,
};

/** What a pull on the drawer's dashboard does for the sign-in. */
export async function refreshSignIn() {
  if (editionOf(rootStore.user) === 'shared') await renew();

  const { user } = rootStore;
  const isPlaced = [user.intWorkplaceGroupId, user.intWorkplaceId].every(
    (id) => firstId(id) !== undefined,
  );
  if (isOfHeadUnit(user) && !isPlaced) {
    rootStore.userInfoSave({ ...user, ...HEADQUARTERS });
  }
}

/** Asks whether the server grants the user any entry of the drawer. */
export async function isMenuGranted() {
  const { token, intEmployeeId } = rootStore.user;
  return Boolean(token) && asList(await getMenuPermissionAPI(intEmployeeId)).length > 0;
}
