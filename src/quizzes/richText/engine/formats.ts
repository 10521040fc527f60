/*
 * Defines how each kind of content becomes an element in the editor and is read back from it.
 * `create` builds the element from a record with the same builders that write the stored text, and
 * `value` returns the record, which copying, undoing and replacing rely on. Inline kinds sit
 * within a line, while the block kinds share a base that keeps Quill out of their inside. The map
 * at the end is what the editor registers and allows.
 */
import Block, { BlockEmbed } from 'quill/blots/block.js';
import Embed from 'quill/blots/embed.js';
import Bold from 'quill/formats/bold.js';
import Italic from 'quill/formats/italic.js';
import List from 'quill/formats/list.js';
import Underline from 'quill/formats/underline.js';
import { t } from '../../../core/translation/translation.ts';
import { renderFormula } from '../../../ui/richText/formulas.ts';
import {
  type AudioData,
  CONTENT_CLASSES,
  type FigureData,
  type InlineAnswerData,
  readAudio,
  readFigure,
  readInlineAnswer,
  readTable,
  readVideo,
  type TableData,
  type VideoData,
} from '../../../ui/richText/pageContent/documentFormat.ts';
import { createAudioBlockNode, createInlineAnswerNode, createVideoBlockNode } from '../document/elements.ts';
import { createFigure } from '../document/figure.ts';
import { fillTable } from '../document/staticTable.ts';
import { isolate } from './isolate.ts';

/* What a text can consist of, apart from plain paragraphs. Quill knows each kind by its `blotName`. */

class Heading extends Block {
  /**
   * As a kind of `Block`, it is stored like any other line, under its own tag. With a single tag
   * there are no levels: the format is on or off.
   */
  static override blotName = 'header';
  static override tagName = 'H2';
}

class Formula extends Embed {
  static override blotName = 'formula';
  static override className = 'ql-formula';
  static override tagName = 'SPAN';

  static override create(source: string) {
    const element = super.create() as HTMLElement;
    // The source is kept beside the drawing because storing, copying and replacing all go by it;
    // the drawn HTML is never read back.
    element.dataset.value = source;
    element.innerHTML = renderFormula(source);
    return element;
  }
  static override value = (element: HTMLElement) => element.dataset.value;
}

class InlineAnswer extends Embed {
  static override blotName = 'answer';
  static override className = CONTENT_CLASSES.inlineAnswer;
  static override tagName = 'SPAN';

  static override create(data: InlineAnswerData) {
    // The builder closes the whole element to typing, so the attribute can only be removed after
    // this call.
    const element = createInlineAnswerNode(data, super.create() as HTMLElement);
    // Only its inside is closed to the cursor, which must be able to stand on both sides of it.
    element.removeAttribute('contenteditable');
    return element;
  }
  static override value = readInlineAnswer;
}

/** Something that stands between the paragraphs and looks after itself. */
class OwnBlock extends BlockEmbed {
  /**
   * Done here and not in `create`, so that it holds for each instance, however its element came
   * about.
   */
  constructor(...[scroll, element]: ConstructorParameters<typeof BlockEmbed>) {
    super(scroll, element);
    isolate(element as HTMLElement);
  }
  /** Because it is there, Quill takes no notice of what changes inside. */
  updateContent() {}
}

class Figure extends OwnBlock {
  static override blotName = 'figure';
  static override className = CONTENT_CLASSES.figure;
  static override tagName = 'FIGURE';

  static override create(data: FigureData & { alt?: string }) {
    // Without `alt`, the caption is used: text "Dog" alone gives alt "Dog", but with alt "Cat" it
    // stays "Cat".
    const figure = createFigure(data, data.alt);
    // These translated words are added here because `createFigure` also makes the stored HTML,
    // which is to stay free of them.
    figure
      .querySelector('figcaption')
      ?.setAttribute('data-placeholder', t('modals.add_wysiwyg_image_modal.caption_field'));
    figure.querySelector('button')?.setAttribute('aria-label', t('general.remove'));
    return figure;
  }
  /**
   * `alt` is returned as well; otherwise a figure rebuilt after its caption was edited would take
   * the new caption as its `alt`.
   */
  static override value = (element: HTMLElement) => ({
    ...readFigure(element),
    alt: element.querySelector('img')?.alt,
  });
}

class Table extends OwnBlock {
  static override blotName = 'table';
  static override className = CONTENT_CLASSES.table;
  static override tagName = 'DIV';

  /**
   * Rows without text are not drawn but stay in the record, and cell keys count them: if the
   * second of three rows is empty, the last one starts with `t20`.
   */
  static override create = (data: TableData) => fillTable(document.createElement('div'), data);
  static override value = readTable;
}

class Video extends OwnBlock {
  static override blotName = 'video';
  static override className = CONTENT_CLASSES.video;
  static override tagName = 'DIV';

  static override create = (data: VideoData) => createVideoBlockNode(data);
  static override value = readVideo;
}

class Audio extends OwnBlock {
  static override blotName = 'audio';
  static override className = CONTENT_CLASSES.audio;
  static override tagName = 'DIV';

  static override create = (data: AudioData) => createAudioBlockNode(data);
  static override value = readAudio;
}

/**
 * Each key must equal the `blotName` of its class, and for embeds also the `kind` that is
 * inserted. Content of a kind without a key here is dropped when a text is loaded.
 */
export const formats = {
  bold: Bold,
  italic: Italic,
  underline: Underline,
  header: Heading,
  list: List,
  formula: Formula,
  answer: InlineAnswer,
  figure: Figure,
  table: Table,
  video: Video,
  audio: Audio,
};
