import type { TextKey } from '../../../core/translation/keys.ts';

export interface FaqItem {
  title: string;
  /** `<0>{{link_1}}</0>` in it becomes the link. */
  description: TextKey;
  link_1?: FaqLink;
}

/** Leads to a page, or opens a video. */
export interface FaqLink {
  text: string;
  url?: string;
  linkOutside?: boolean;
  /** At the video host. */
  videoId?: string;
}
