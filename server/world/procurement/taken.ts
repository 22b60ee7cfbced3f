import { quantityOf, tidy } from '../sums';
import type { Id, World } from '../world';
import { ordered } from './orders';
import { quoted } from './quotations';
import { received } from './receiving';
import type { RequestLine } from './requests';

/** What a later document has taken of a request's line. */
export type Taking = {
  as: 'quoted' | 'ordered' | 'received';
  /** The request's line. */
  line: Id;
  quantity: number;
  document: { id: Id; code: string; by: Id };
};

/** One line for each later link of the chain: all that its records have taken of requests. */
const links: ((world: World) => Taking[])[] = [quoted, ordered, received];

export const takingsOf = (world: World, line: RequestLine, as: Taking['as']) =>
  links.flatMap((link) => link(world)).filter((one) => one.line === line.id && one.as === as);

export const taken = (world: World, line: RequestLine, as: Taking['as']) =>
  quantityOf(takingsOf(world, line, as));

/** What has not been quoted, or ordered, yet. */
export const stillOpen = (world: World, line: RequestLine, as: Taking['as']) =>
  Math.max(tidy(line.quantity - taken(world, line, as)), 0);
