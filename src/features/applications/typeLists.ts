/*
 * Declares, for a given field name, a call that fetches the options of a pick list.
 */
import { asList } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { Setting } from '@/patterns/applications/kind';
import { storedChoice, type DropDownOption } from '@/ui/fields/options';

/** Declares the call for a pick list whose rows are like `{ LeaveTypeId, LeaveType }`. */
export const typeList = (field: string, query: (setting: Setting) => Query) =>
  operation<[Setting], DropDownOption[]>({
    get: apiEndpoints.QuillmoranAllDDL,
    query,
    // Rows for which `storedChoice` gives nothing are dropped. A body that is no array yields
    // undefined, not an empty list, which keeps a bad answer apart from one without rows.
    take: (body) =>
      Array.isArray(body)
        ? asList<Record<string, unknown>>(body).flatMap(
            (row) => storedChoice(row[`${field}Id`], row[field]) ?? [],
          )
        : undefined,
  });
