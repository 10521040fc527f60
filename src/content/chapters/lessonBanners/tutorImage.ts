import { TUTOR_IMAGES } from '../../../ui/pictures/illustrations.ts';

/** Each chapter has its own tutor. */
export const getTutorImage = (chapterId: number) => TUTOR_IMAGES[chapterId % TUTOR_IMAGES.length];
