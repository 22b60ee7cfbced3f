import { rootStore } from '@/store/RootStore';
import type { Id } from './answers';
import { plainQuery, type Query } from './buildRequest';
import { tenantRootOf, type Sender } from './defaults';

// The address alone fetches the file: no token, no cipher.

/** At the user's tenant, unless the file is another `owner`'s. */
export const getImageURL = (id: Id, owner?: Sender) =>
  addressOf('/Document/DownloadFile', id, owner);

export const getEprocurementImageURL = (id: Id) => addressOf('/EProcurement/DownlloadFile', id);

/** A number stays as it is. The procurement store's ids hold file names, "&" and "#" included. */
const addressOf = (path: string, id: Id, owner?: Sender) =>
  tenantAddress(path, { id: id ?? '' }, owner);

/** For what the system fetches in the app's place. Only paths that the cipher exempts will answer. */
export const tenantAddress = (path: string, query: Query, owner: Sender = rootStore.user) =>
  `${tenantRootOf(owner) ?? ''}${path}${plainQuery(query)}`;
