import { mountAccounts } from './accounts.ts';
import { mountFiles } from './files.ts';
import { mountFrame } from './frame.ts';
import { mountLists } from './lists.ts';
import { mountOutside } from './outside.ts';
import { mountPractice } from './practice.ts';
import type { SandboxApp } from './request.ts';
import { mountResults } from './results.ts';
import { mountSession } from './session.ts';
import { mountSharing } from './sharing.ts';
import { mountSignUp } from './signUp.ts';
import { mountSpeech } from './speech.ts';
import { mountSwitches } from './switches.ts';

/** Each feature answers its own calls. */
export const features: readonly ((app: SandboxApp) => void)[] = [
  mountSwitches,
  mountSession,
  mountAccounts,
  mountSignUp,
  mountFiles,
  mountOutside,
  mountLists,
  mountPractice,
  mountResults,
  mountSharing,
  mountSpeech,
  // Last, since it answers for the calls of every page.
  mountFrame,
];
