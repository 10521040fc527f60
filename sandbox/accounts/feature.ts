import type { SandboxApp } from '../server/request.ts';
import { mountExplanations } from './explanations.ts';
import { mountProviders } from './providers.ts';
import { mountSession } from './session.ts';
import { mountSettings } from './settings.ts';
import { mountSignIn } from './signIn.ts';
import { mountSignUp } from './signUp.ts';

/** Sessions, signing in, signing up, and what users change of themselves. */
export function mountAccounts(app: SandboxApp) {
  mountSession(app);
  mountProviders(app);
  mountSignIn(app);
  mountSettings(app);
  mountSignUp(app);
  mountExplanations(app);
}
