/*
 * Form that creates or changes a routing: a category, its approvers and how many of them are
 * needed. The category and the number live in the form, while the approvers are a separate state
 * beside it; both start from item and meet again in the request that a save sends. The action can
 * also read the stored routing anew, and showNow then merges it into both places and makes it the
 * new item.
 */
import { useState } from 'react';
import { FormProvider, useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { asList } from '@/network/answers';
import { useAction } from '@/patterns/acting/useAction';
import { serverWords } from '@/patterns/acting/words';
import { showNews, withNews } from '@/patterns/forms/showNews';
import { rowsOf } from '@/patterns/loading/useLoad';
import type { EmployeeContactRow } from '@/patterns/people/contacts';
import type { ScreenProps } from '@/patterns/screens';
import { useUser } from '@/session/useUser';
import { CustomButtonNew } from '@/ui/CustomButtonNew';
import { CustomDropDownNew } from '@/ui/fields/CustomDropDownNew';
import type { DropDownOption } from '@/ui/fields/options';
import {
  CategoryField,
  categoryToSend,
  categoryValuesOf,
  type CategoryValues,
} from '../forms/CategoryField';
import { ChipsPage, PeopleChips, useColleagueSearch } from '../forms/PeopleChips';
import { createDoucumentRouting, getAllDocumentRoutingList } from '../operations';
import type { DocumentRouteApprover, DocumentRouting } from '../records';

type Params = {
  title: 'Create Document Routing' | 'Document Route Edit';
  item?: DocumentRouting;
  /**
   * How many screens a finished save closes: 1 for the form alone, 2 when the details beneath it
   * should go as well.
   */
  popFrom?: number;
};

type Values = CategoryValues & { needed: DropDownOption | null };
/**
 * A contact as the people picker gives it, plus the id of its entry in the routing, which is 0 for
 * someone newly picked.
 */
type Approver = EmployeeContactRow & { intRoutingId: number };

const numberChoice = (value: number) => ({ value, label: String(value) });

const approversOf = (routing: DocumentRouting | undefined) =>
  asList<DocumentRouteApprover>(routing?.docRoutingList).map((entry): Approver => ({
    intRoutingId: entry.intRoutingId ?? 0,
    EmployeeId: entry.intApproverId,
    EmployeeName: entry.strApproverName,
  }));

/**
 * A count of 2 becomes the choice { value: 2, label: '2' }. A missing or zero count becomes null,
 * so the required field starts empty.
 */
function valuesOf(routing: DocumentRouting | undefined): Values {
  const count = routing?.intMinApproverCount ?? 0;
  return { ...categoryValuesOf(routing), needed: count > 0 ? numberChoice(count) : null };
}

export function DocRouteCreate({ route }: ScreenProps<Params>) {
  const { title = 'Create Document Routing', popFrom = 1 } = route.params;
  // The routing that the edits are compared with. It starts as the one passed in and is replaced
  // whenever showNow brings a newer one.
  const [item, setItem] = useState(route.params.item);
  const user = useUser();
  const search = useColleagueSearch();
  const [approvers, setApprovers] = useState(() => approversOf(item));
  const form = useForm<Values>({ defaultValues: valuesOf(item) });

  const save = useAction<[values: Values]>({
    changes: () => [item],
    still: {
      shown: () => item,
      async read() {
        const all = rowsOf(await getAllDocumentRoutingList(user.intAccountId));
        // A routing carries no id of its own, so it is recognised by category id and name
        // together. If rowsOf gives no list, that result is returned as it is, which keeps it
        // apart from a list that lacks this routing.
        const isThis = (one: DocumentRouting) =>
          one.intDocCategoryId === item?.intDocCategoryId &&
          one.strDocCategoryName === item?.strDocCategoryName;
        // A routing that is gone is made anew.
        return all && (all.find(isThis) ?? item);
      },
      show: ([now]: DocumentRouting[]) => showNow(now),
    },
    call: (values) =>
      createDoucumentRouting({
        intAccountId: user.intAccountId,
        ...categoryToSend(values),
        intMinApproverCount: Number(values.needed?.value),
        strInsertBy: String(user.intEmployeeId),
        docRoutingList: approvers.map(({ intRoutingId, EmployeeId, EmployeeName }) => ({
          intRoutingId,
          intApproverId: EmployeeId,
          strApproverName: EmployeeName,
        })),
      }),
    says: serverWords,
    back: popFrom,
  });

  function showNow(now: DocumentRouting | undefined) {
    // People are matched by employee id, because the entry id is 0 for everyone newly picked. Both
    // merges below take the old item as their base; setItem only changes it for the next render.
    const idOf = (one: Approver) => one.EmployeeId;
    setApprovers(withNews(approvers, approversOf(item), approversOf(now), idOf));
    showNews(form, valuesOf(item), valuesOf(now));
    setItem(now);
  }

  // Removes by position and clears the number, which may now be too high: with three approvers and
  // 3 chosen, removing one leaves only 1 and 2 on offer. The required rule then makes the user
  // choose again.
  function remove(gone: number) {
    setApprovers(approvers.filter((_, at) => at !== gone));
    form.setValue('needed', null);
  }

  // The number offered runs from 1 to the count of approvers. It and the save button are left out
  // while a search is on.
  return (
    <ChipsPage title={title} isHeld={save.busy}>
      <FormProvider {...form}>
        <CategoryField reloads />
      </FormProvider>
      <PeopleChips
        caption="Select Approver"
        search={search}
        people={approvers}
        onPick={(person) => setApprovers([...approvers, { ...person, intRoutingId: 0 }])}
        onRemove={remove}
      />
      {!search.isSearching && (
        <>
          <CustomDropDownNew
            control={form.control}
            name="needed"
            label="Number of approver"
            rules={{ required: true }}
            data={approvers.map((_, at) => numberChoice(at + 1))}
          />
          <CustomButtonNew
            btnText={title === 'Document Route Edit' ? 'UPDATE' : 'SAVE'}
            onBtnPress={() => void form.handleSubmit((values) => save.run(values))()}
            btnstyle={styles.save}
          />
        </>
      )}
    </ChipsPage>
  );
}

const styles = StyleSheet.create({ save: { marginTop: 16, paddingVertical: 12 } });
