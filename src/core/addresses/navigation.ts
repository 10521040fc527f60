import { localizePath } from '../translation/languages.ts';
import { history } from './history.ts';

/** Opens a page, named by its bare path. */
export const navigate = (path: string, state: object = {}) => history.push(localizePath(path), state);

/** Opens a page in place of the present one. */
export const navigateReplace = (path: string, state: object = {}) => history.replace(localizePath(path), state);

/** Leaves for the page before this one, or for the home page when the application was opened here. */
export function goBack() {
  // Our own entries are counted; a tab also holds those of other sites.
  if (window.history.state?.idx > 0) history.back();
  else navigate('/');
}
