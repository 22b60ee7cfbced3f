import { computed } from 'mobx';
import { getSnapshot, type SnapshotOut } from 'mobx-state-tree';
import type { EmpModel } from '@/store/models/people';
import { rootStore } from '@/store/RootStore';
import { useDraft, type Draft, type DraftOptions, type Shelf } from '../drafts/useDraft';
import { useOpen, type To } from '../screens';

/** A contact row, or whatever a stored record knows of a colleague. It counts only with an id. */
export type Person = Partial<Omit<SnapshotOut<typeof EmpModel>, 'id'>>;

const people = computed(() => rootStore.empListArray.map((one) => getSnapshot<Person>(one)), {
  keepAlive: true,
});

export const hasId = ({ EmployeeId }: Person) => Boolean(EmployeeId);

export const chosenPeople: Shelf<Person> = {
  name: 'empployee',
  lines: () => people.get(),
  keyOf: ({ EmployeeId }) => EmployeeId,
  put(person) {
    if (!hasId(person)) return;
    rootStore.addToEmployee({ ...person, id: String(person.EmployeeId), isActive: true });
  },
  remove: ({ EmployeeId }) => rootStore.removeFromEmp(String(EmployeeId)),
  clear: () => rootStore.clearEmpList(),
};

export type ChosenPeople = Draft<Person> & { open: () => void };

/** The colleagues of one form, who are chosen on the screen `picker`. */
export function useChosenPeople(
  name: string,
  picker: To,
  options?: DraftOptions<Person>,
): ChosenPeople {
  const open = useOpen();
  return { ...useDraft(chosenPeople, name, options), open: () => open(picker) };
}
