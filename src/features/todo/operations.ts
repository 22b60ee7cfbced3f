/*
 * Declares the server calls of the to-do feature: reading the list, one task and two pick lists,
 * creating tasks, and changing them. Each is built by `operation` from a path and a function that
 * turns the arguments into a query or a body.
 */
import type { Id, ServerReply } from '@/network/answers';
import { apiEndpoints } from '@/network/apiEndpoints';
import { operation } from '@/network/operation';
import type { DropDownOption } from '@/ui/fields/options';
import type { ToDoChangeRequest, ToDoCreateItem, ToDoRecord } from './records';

type Landing = {
  toDoType: string;
  priority: string;
  employeeId: Id;
  assignType: string;
  filter: string;
};

export const getToDoLanding = operation<[query: Landing], ToDoRecord[]>({
  get: apiEndpoints.GetToDoLanding,
  // The field names of `Landing` serve as the parameter names, so renaming one changes the
  // request.
  query: (query) => query,
});

export const getToDoDetailsById = operation<[toDoId: Id], ToDoRecord>({
  get: apiEndpoints.GetToDoDetailsById,
  query: (toDoId) => ({ toDoId }),
});

export const createToDoMaster = operation<[items: ToDoCreateItem[]], ServerReply>({
  post: '/Employee/CreateToDo',
  body: (items) => items,
});

/**
 * Completing, deleting, starring and editing share this call; `strEditCompleteDelete` in the body
 * tells them apart.
 */
export const deleteEditCompleteToDoMaster = operation<[change: ToDoChangeRequest], ServerReply>({
  put: '/Employee/EditCompleteDeleteToDo',
  body: (change) => change,
});

/** Those of account 1, whatever the user's own. */
const pickList = (DDLType: string) =>
  operation<[], DropDownOption[]>({
    get: apiEndpoints.QuillmoranAllDDL,
    query: () => ({ DDLType, AccountId: 1 }),
    failed: 'nothing',
  });

export const getToDoMasterProjectDDL = pickList('ProjectForToDoCreate');

export const getToDoMasterJdDDL = pickList('JDTypeForToDoCreate');
