import { history } from './history.ts';
import { localizePath } from './languages.ts';

/** Opens a page, named by its bare path. */
export const navigate = (path: string, state: object = {}) => history.push(localizePath(path), state);

/** Opens a page in place of the present one. */
export const navigateReplace = (path: string, state: object = {}) => history.replace(localizePath(path), state);
