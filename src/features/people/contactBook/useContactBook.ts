import { useState } from 'react';
import { useList } from '@/patterns/loading/useLoad';
import { useUser } from '@/session/useUser';
import { rootStore } from '@/store/RootStore';
import { getEmployeeSkillCategoryDDL } from '../skills/operations';
import { firstLists, sentFilters, toggled, unchosen, type FilterName } from './filters';
import {
  getBusinessUnitList,
  getContactBook,
  getEmpDepartmentList,
  getEmploymentTypeList,
  getVisitingCards,
  type ContactBookRow,
  type FilterType,
} from './operations';

/** The chips of the search bar, and what each makes the server look for. */
export const CHIPS = {
  People: 'Employee',
  Skills: 'Skill',
  Location: 'Location',
  Contact: 'Contact',
} satisfies Record<string, FilterType>;

export type Chip = keyof typeof CHIPS;

/** All accounts take their employment types from this one. */
const TYPES_ACCOUNT = 1;

type Search = { isOpen: boolean; filterType: FilterType; badge?: Chip };

const browsing: Search = { isOpen: false, filterType: '' };

/** What the contact book asks, and what it was answered. All matching is the server's. */
export function useContactBook() {
  const user = useUser();
  const [search, setSearch] = useState(browsing);
  const [text, setText] = useState('');
  const [lists, setLists] = useState(firstLists);
  const { filterType, badge } = search;

  // Chosen options ask nothing by themselves: they go out with the next search.
  const filters = sentFilters(lists, filterType);
  const callContactBookApi = () => getContactBook(user.intEmployeeId, filters, filterType, text);
  const hits = useList(callContactBookApi, { refresh: [filterType, text] });
  const [dropped, drop] = useState<ContactBookRow[]>();

  const cards = useList(() => getVisitingCards(user.intEmployeeId), {
    enabled: filterType === 'Contact',
  });

  /** Empties these lists, so that no old choice is sent unseen, and fills them anew. */
  function fetchLists(...asked: [FilterName, () => Promise<unknown>][]) {
    const put = (name: FilterName, answer: unknown) =>
      setLists((was) => ({ ...was, [name]: unchosen(answer) }));
    for (const [name] of asked) put(name, []);
    for (const [name, ask] of asked) void ask().then((answer) => put(name, answer));
  }

  function handlePeopleTabApi() {
    const { intAccountId: account, intBusinessUnitId: unit, intEmployeeId } = user;
    const sbuId = rootStore.sbu?.sbuId;
    fetchLists(
      ['Depertment', () => getEmpDepartmentList(account, unit, sbuId)],
      ['Business Unit', () => getBusinessUnitList(account, unit, intEmployeeId)],
      ['Employment Type', () => getEmploymentTypeList(TYPES_ACCOUNT, unit, sbuId)],
    );
  }

  const handleSkillTabApi = () =>
    fetchLists(['Skill Category', () => getEmployeeSkillCategoryDDL(user.intAccountId)]);

  function pressChip(chip: Chip) {
    const isUndone = chip === 'Location' && badge === chip;
    setSearch({ isOpen: true, filterType: CHIPS[chip], badge: isUndone ? undefined : chip });
    if (chip === 'People') return handlePeopleTabApi();
    drop(hits.rows);
    if (chip === 'Skills') handleSkillTabApi();
    if (chip === 'Contact') void cards.reload(); // a second press; the first one enables the list
  }

  /** Takes away the text, and without one the whole search. */
  function handleCloseBtn() {
    if (text) return setText('');
    setSearch(browsing);
    drop(hits.rows);
  }

  return {
    ...search,
    text,
    setText,
    lists,
    hits: {
      ...hits,
      rows: hits.rows === dropped ? [] : hits.rows,
      question: JSON.stringify([search, filters, text]),
    },
    cards: cards.rows,
    toggleSearchButton: () => setSearch({ ...browsing, isOpen: true }),
    handleCloseBtn,
    pressChip,
    pressOption: (name: FilterName, at: number) => setLists((was) => toggled(was, name, at)),
  };
}

export type ContactBook = ReturnType<typeof useContactBook>;
