import { parseJsonSafely } from '../../../core/text/json.ts';

/** What the tutor offers below its words. */
export interface AiChatAction {
  type: string;
  /** "BUTTON" for a plain button. */
  action?: string;
  text?: string;
  /** "continue" or the name of a subject; what to practise. */
  param?: string | { topic_id: number; stream_id?: number | null };
}
export type MessageBlock = string | AiChatAction[];

/** `[{"type":"CLOSE","action":"BUTTON","text":"Bye"}]` within one line. */
const actionList = /\[\{.*?\}\]/g;
/** The same while it is still coming in. */
const openActionList = /\[(?:\{(?:(?!\}\]).)*)?$/;

/** A message of the tutor in the order in which it shows: texts, and groups of buttons. */
export function readMessage(message: unknown): MessageBlock[] {
  const text = typeof message === 'string' ? message : JSON.stringify(message);
  const blocks: MessageBlock[] = [];
  let end = 0;
  for (const { 0: found, index } of text.matchAll(actionList)) {
    const actions = parseJsonSafely<AiChatAction[]>(found);
    // What only looks like buttons is a part of the text.
    if (!actions) continue;
    blocks.push(text.slice(end, index).trim(), actions.filter(isShown));
    end = index + found.length;
  }
  return [...blocks, text.slice(end).trim()].filter(({ length }) => length > 0);
}

const isShown = (action: AiChatAction | null) => action?.type === 'PRACTICE_TOPIC' || action?.action === 'BUTTON';

/** Keeps buttons back until they are there as a whole. */
export const hideOpenActions = (text: string) => text.replace(openActionList, '');
