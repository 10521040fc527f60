export { selectLists } from './reducer.ts';
