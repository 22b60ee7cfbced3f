import { asList } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import type { Query } from '@/network/buildRequest';
import { operation } from '@/network/operation';
import type { Setting } from '@/patterns/applications/kind';
import type { DropDownOption } from '@/ui/fields/options';
import { orText } from '@/ui/format/fallbacks';

/** A stored or listed type as a pick list holds it; nothing without an id. */
export const typeOption = (id: unknown, name: unknown): DropDownOption | null =>
  typeof id === 'number' && id !== 0 ? { value: id, label: orText(name) } : null;

/** Declares the call for a pick list whose rows are like `{ LeaveTypeId, LeaveType }`. */
export const typeList = (field: string, query: (setting: Setting) => Query) =>
  operation<[Setting], DropDownOption[]>({
    get: apiEndpoints.QuillmoranAllDDL,
    query,
    take: (body) =>
      Array.isArray(body)
        ? asList<Record<string, unknown>>(body).flatMap(
            (row) => typeOption(row[`${field}Id`], row[field]) ?? [],
          )
        : undefined,
  });
