import { localizePath } from '../translation/languages.ts';
import { history } from './history.ts';

/** Opens a page, named by its bare path. */
export const navigate = (path: string, state: object = {}) => history.push(localizePath(path), state);

/** Opens a page in place of the present one. */
export const navigateReplace = (path: string, state: object = {}) => history.replace(localizePath(path), state);

/** Opens the previous page, or the home page when the application was opened on this one. */
export function goBack() {
  // Only our own entries have an `idx`; the tab may also hold entries of other sites.
  if (window.history.state?.idx > 0) history.back();
  else navigate('/');
}
