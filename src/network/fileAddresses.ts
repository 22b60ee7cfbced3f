import { rootStore } from '@/store/RootStore';
import type { Id } from './answers';
import { plainQuery, type Query } from './buildRequest';
import { tenantRootOf } from './defaults';

// The address alone fetches the file: no token, no cipher.

export const getImageURL = (id: Id) => addressOf('/Document/DownloadFile', id);

export const getEprocurementImageURL = (id: Id) => addressOf('/EProcurement/DownlloadFile', id);

/** A number stays as it is. The procurement store's ids hold file names, "&" and "#" included. */
const addressOf = (path: string, id: Id) => tenantAddress(path, { id: id ?? '' });

/** For what the system fetches in the app's place. Only paths that the cipher exempts will answer. */
export const tenantAddress = (path: string, query: Query) =>
  `${tenantRootOf(rootStore.user) ?? ''}${path}${plainQuery(query)}`;
