import { selectAiChat, type WithAiChat } from './chat/reducer.ts';

/** Whether the AI tutor's chat takes room beside the page. */
export const selectIsChatOpen = (state: WithAiChat) => selectAiChat(state).open;
