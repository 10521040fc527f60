/** One slide of an explanation. Every field may be absent. */
export interface ExplanationBlock {
  title?: string;
  text?: string;
  image_url?: string;
  /** The colour behind the picture. */
  background_color?: string;
  /** Those greyed out are not available to the user. */
  bullets?: { text: string; grayed_out?: boolean }[];
  primary_button_title?: string;
  /** A bare path of the application. */
  primary_button_url?: string;
  secondary_button_title?: string;
  secondary_button_url?: string;
  hint?: { description?: string; icon?: string };
}

/** A step with which a new user gets to know the application. */
export interface OnboardingTask {
  /** "finished" is no step, but the card that shows after all of them. */
  task_type: string;
  name?: string;
  description?: string;
  /** The name of an illustration. */
  image?: string;
  completed?: boolean;
  /** What the button does when it leads nowhere. */
  cta?: string;
  cta_url?: string;
  /** Without it there is no button. */
  cta_text?: string;
}
