/** The vocabulary shared with hubs: what each field of a row means, and what each command does. */
export * from './commands';
export * from './families';
export {
  addressOf,
  type Call,
  type Expectation,
  keyOf,
  type Operator,
  parentIndex,
  type Row,
  type ValuesOf,
} from './family';
export { byGroup, familyOf, type TypeCode } from './familyOf';
export { isFirstUnit, isFree } from './freePlace';
export * from './places';
export {
  asksForOne,
  listsOfComponents,
  type OpenQuery,
  type Query,
  type Refresh,
  type RefreshName,
  tellsComponents,
} from './queries';
export * from './sensors';
export { isOfHub, setUpWith } from './setUpWith';
