export { TodoDetails } from './details/TodoDetails';
export { CreateEditToDo } from './forms/CreateEditToDo';
export { EditTodoMaster } from './forms/EditTodoMaster';
export { EmployeeSelect, ResponsePersonOfTodo } from './forms/pickers';
export { PrioritySetup } from './forms/PrioritySetup';
export { TodoMasterMainIndex } from './list/TodoMasterMainIndex';
