import { erpQuillmoranURL } from '@/config';
import type { Answered, Id } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { UserInfo } from '@/store/models/user';
import type { DropDownOption } from '@/ui/fields/options';

export const getDistributionChannels = operation<[user: UserInfo], DropDownOption[]>({
  get: apiEndpoints.GetDistributionChannelDDL,
  at: erpQuillmoranURL,
  query: (user) => ({ AccountId: user.intAccountId, BUnitId: user.intBusinessUnitId }),
});

type Territory = Answered<{ territoryId: number; territoryName: string }>;

/** Where somebody's sales work lies, as the sales login says. */
export type SalesLoginInfo = Answered<{
  regionId: number;
  areaId: number;
  empTerritoryId: number;
}>;

type Seller = {
  businessUnitId: Id;
  /** The number of the user or that of the employee: each caller sends its own. */
  userId: Id;
  channel: Id;
  info?: SalesLoginInfo;
};

export const getTerritories = operation<[Seller], Territory[]>({
  get: apiEndpoints.GetUserWiseRegionAreaTerritoryDDL,
  at: erpQuillmoranURL,
  query: ({ businessUnitId, userId, channel, info }) => ({
    businessUnitId,
    userId,
    typeName: 'Territory',
    distributionChannelId: channel,
    regionId: info?.regionId,
    areaId: info?.areaId,
    territoryId: info?.empTerritoryId,
  }),
});

/** Market share counts for this channel alone. */
const MARKET_SHARE_CHANNEL = 46;

/** Where somebody enters market share; null when the server names no territory. */
export async function getOwnTerritory({ intBusinessUnitId }: UserInfo, userId: Id) {
  const territories = rowsOf(
    await getTerritories({
      businessUnitId: intBusinessUnitId,
      userId,
      channel: MARKET_SHARE_CHANNEL,
    }),
  );
  return territories && (territories[0] ?? null);
}
