import { content } from './content/feature.ts';
import type { Feature } from './core/feature.ts';
import { groups } from './groups/feature.ts';
import { live } from './live/feature.ts';
import { practice } from './practice/feature.ts';
import { quizzes } from './quizzes/feature.ts';
import { tutoring } from './tutoring/feature.ts';

/** What the sign-in page and the home page show without. Every other page finds these features in the store. */
export const laterFeatures: Feature[] = [practice, content, quizzes, groups, live, tutoring];

export const laterSlices = {
  ...practice.slices,
  ...content.slices,
  ...quizzes.slices,
  ...groups.slices,
  ...live.slices,
  ...tutoring.slices,
};
