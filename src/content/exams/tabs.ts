/*
 * Builds the two tabs of an exam's page, with translated titles and localized links.
 */
import type { Translate } from '../../core/translation/keys.ts';
import { localizePath } from '../../core/translation/languages.ts';
import { getExamPath } from '../shared/paths.ts';
import type { ExamKind } from './kinds.ts';

export function getExamDetailsTabs(id: number, kind: ExamKind, name: string, t: Translate) {
  // Without `tab` this is the path of the exam itself, which the details tab uses; the results tab
  // adds its own value.
  const getLink = (tab?: string) => localizePath(getExamPath(kind, id, name, tab));
  return [
    { title: t('exam_details.tabs.details'), value: '', link: getLink(), index: 0 },
    { title: t('exam_details.tabs.results'), value: 'results', link: getLink('results'), index: 1 },
  ];
}
