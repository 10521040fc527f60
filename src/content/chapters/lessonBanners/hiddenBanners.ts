import { getSessionStorageItem, setSessionStorageItem } from '../../../core/session/storage.ts';
import { parseJsonSafely } from '../../../core/text/json.ts';

const HIDDEN_LESSON_BANNERS_KEY = 'hideLessonBanner';

/** The chapters whose banner has been closed in this tab, by their ids as text. */
function listHidden() {
  const stored = parseJsonSafely(getSessionStorageItem(HIDDEN_LESSON_BANNERS_KEY));
  return Array.isArray(stored) ? stored : [];
}

export const isLessonBannerHidden = (chapterId: number) => listHidden().includes(String(chapterId));

export const hideLessonBanner = (chapterId: number) =>
  setSessionStorageItem(HIDDEN_LESSON_BANNERS_KEY, JSON.stringify([...listHidden(), String(chapterId)]));
