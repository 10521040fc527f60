import {
  closeOnboardingModal,
  getOnboardingModalError,
  getOnboardingModalRequest,
} from '../../accounts/onboarding/actions.ts';
import { QUESTION_TYPES } from '../../core/constants.ts';
import { ONBOARDING_MODAL_TYPES } from '../../core/events/events.ts';
import { getUserData } from '../../core/user/actions.ts';
import { selectUser } from '../../core/user/selectors.ts';
import type { WorkerTools } from '../../core/workers.ts';

/** Explains some types of questions to those who use them for the first time. */
export async function explainOnce(type: string, { put, select, take }: WorkerTools) {
  const { viewed_one_off_explanation_blocks: viewed } = select(selectUser);
  const identifier = explanations[type];
  if (!identifier || !viewed || viewed.includes(identifier)) return;
  put(getOnboardingModalRequest({ identifier }));
  // The server counts it as seen once it has sent it.
  await take(closeOnboardingModal, getOnboardingModalError);
  put(getUserData());
}

const explanations: Record<string, string | undefined> = {
  [QUESTION_TYPES.IN_YOUR_MIND]: ONBOARDING_MODAL_TYPES.IN_YOUR_MIND_QUESTION,
  [QUESTION_TYPES.THE_BLANKS]: ONBOARDING_MODAL_TYPES.FILL_IN_THE_BLANKS_QUESTION,
};
