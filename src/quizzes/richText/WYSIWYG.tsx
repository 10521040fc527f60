import { lazy } from '../../core/lazy.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import './wysiwyg.css';

export interface WYSIWYGProps {
  /** The stored text that the field begins with. A field with another text needs a key of its own. */
  content?: string | null;
  /** Receives the text as it is to be stored after every change by the author; "" when nothing is left. */
  onChange?: (fragment: string) => void;
  placeholder?: string;
  /** Tells the fields of a page apart. */
  idKey?: string | number;
  classnames?: string;
  /** Offers blanks. */
  answerOption?: boolean;
  /** No pictures, tables and formulas. */
  onlyTextMode?: boolean;
  /** Formulas, and nothing else. */
  onlyFormulas?: boolean;
  disabledToolbar?: boolean;
  allowAddVideo?: boolean;
  allowAddAudio?: boolean;
  maxCharactersLength?: number;
  /** A field of one line: Enter and Tab leave it. */
  preventNextLineByEnter?: boolean;
  /** Hears every key. With Tab the browser goes on to the next field, unless the event is prevented. */
  onKeyDown?: (event: KeyboardEvent) => void;
  /** Receives, once the field is there, what puts the cursor at the end of its text. */
  onFocus?: (focus: () => void) => void;
}

/** A field for texts with marks, lists, formulas, pictures and tables. Its code loads when the first one shows. */
export const WYSIWYG = lazy<WYSIWYGProps>(
  () => import('./field/WYSIWYGField.tsx'),
  <Skeleton className="wysiwyg-skeleton" />,
);
