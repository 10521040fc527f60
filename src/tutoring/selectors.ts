import type { WithAiChat } from './chat/reducer.ts';

/** The tutor's service refuses this user. The first screens do not know it yet. */
export const selectIsChatBlocked = ({ aiChatReducer }: Partial<WithAiChat>) => aiChatReducer?.blocked ?? false;
