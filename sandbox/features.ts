import { mountAccounts } from './accounts/feature.ts';
import { mountContent } from './content/feature.ts';
import { mountGroups } from './groups/feature.ts';
import { mountLists } from './lists/feature.ts';
import { mountLive } from './live/feature.ts';
import { mountPractice } from './practice/feature.ts';
import { mountQuizzes } from './quizzes/feature.ts';
import { mountFiles } from './server/files.ts';
import { mountOutside } from './server/outside.ts';
import type { SandboxApp } from './server/request.ts';
import { mountSharing } from './server/sharing.ts';
import { mountSwitches } from './server/switches.ts';
import { mountShell } from './shell/feature.ts';
import { mountStreaks } from './streaks/feature.ts';
import { mountTutoring } from './tutoring/feature.ts';

/** Each feature answers its own calls. */
export const features: readonly ((app: SandboxApp) => void)[] = [
  mountSwitches,
  mountFiles,
  mountOutside,
  mountSharing,
  mountAccounts,
  mountLists,
  // Before the features whose calls it shares.
  mountLive,
  mountPractice,
  mountContent,
  mountQuizzes,
  mountGroups,
  mountStreaks,
  mountTutoring,
  mountShell,
];
