import type {
  AudioData,
  FigureData,
  InlineAnswerData,
  TableData,
  VideoData,
} from '../../ui/richText/pageContent/documentFormat.ts';

/** Something to put into a text that is no text itself. `old` names what it replaces; without it, it is added. */
export type EmbedBlock =
  /** `old` is the former source: all formulas with it change. */
  | { kind: 'formula'; data: string; old?: string | null }
  | { kind: 'answer'; data: InlineAnswerData; old?: boolean }
  | { kind: 'figure'; data: FigureData }
  | { kind: 'table'; data: TableData }
  | { kind: 'video'; data: VideoData }
  | { kind: 'audio'; data: AudioData; old?: AudioData | null };

/** A field's way to receive what was made in a dialog. New things go where the cursor last was. */
export type AddEmbedBlock = (embed: EmbedBlock) => void;
