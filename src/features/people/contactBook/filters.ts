import { asList } from '@/network/answers';
import type { DropDownOption } from '@/ui/fields/options';
import { LEVELS } from '../skills/operations';
import type { ContactBookRow, Filters, FilterType } from './operations';

/** Each filter is a chip with a sheet of options, and counts only in a search of its own type. */
const FILTERS = [
  { name: 'Business Unit', of: 'Employee' },
  { name: 'Depertment', of: 'Employee' },
  { name: 'Employment Type', of: 'Employee' },
  { name: 'Skill Category', of: 'Skill' },
  { name: 'Proficiency Levels', of: 'Skill' },
] as const;

export type FilterName = (typeof FILTERS)[number]['name'];

type FilterOption = DropDownOption<{ isActive?: boolean }>;

type OptionLists = Partial<Record<FilterName, FilterOption[]>>;

export const firstLists: OptionLists = {
  'Proficiency Levels': LEVELS.map((label, at) => ({ value: at + 1, label })),
};

/** A server's row may bring an `isActive` of its own, which is no choice of the user's. */
export const unchosen = (answer: unknown) =>
  asList<FilterOption>(answer).map((option) => ({ ...option, isActive: false }));

export const filtersOf = (type: FilterType) =>
  FILTERS.filter(({ of }) => of === type).map(({ name }) => name);

export const chosenIn = (lists: OptionLists, name: FilterName) =>
  (lists[name] ?? []).filter(({ isActive }) => isActive);

/** The lists after a press on an option. Only skill categories can be chosen side by side. */
export function toggled(lists: OptionLists, name: FilterName, pressed: number): OptionLists {
  const keepsOthers = name === 'Skill Category';
  const options = lists[name]?.map((option, at) => ({
    ...option,
    isActive: at === pressed ? !option.isActive : keepsOthers && option.isActive,
  }));
  return { ...lists, [name]: options };
}

export function sentFilters(lists: OptionLists, type: FilterType): Filters {
  const chosen = (name: FilterName) =>
    filtersOf(type).includes(name) ? chosenIn(lists, name) : [];
  const id = (name: FilterName) => chosen(name)[0]?.value ?? 0;
  return {
    BusinessUnitId: id('Business Unit'),
    EmploymentTypeId: id('Employment Type'),
    DepartmentId: id('Depertment'),
    skillCategory: chosen('Skill Category')
      .map(({ value }) => value)
      .join(','),
    SkillProficiencyLevel: chosen('Proficiency Levels')[0]?.label ?? '',
  };
}

export type SectionLine = { heading: string; count: number } | { hit: ContactBookRow };

/** The hits by their kind, under headings that stand over empty sections too. */
export function inSections(rows: ContactBookRow[], type: FilterType): SectionLine[] {
  function section(heading: string | false, ...kinds: unknown[]): SectionLine[] {
    const hits = rows.filter((row) => kinds.includes(row.strTableType)).map((hit) => ({ hit }));
    return heading === false ? hits : [{ heading, count: hits.length }, ...hits];
  }
  return [
    ...section(type !== 'Skill' && 'People', 'Employee', 'Location'),
    ...section(type !== 'Employee' && 'Skills', 'Skill'),
    ...section(false, 'Contact'),
  ];
}
