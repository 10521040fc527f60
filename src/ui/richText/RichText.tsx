import {
  type EffectCallback,
  type ElementType,
  type HTMLAttributes,
  useEffectEvent,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import { escapeHtml, stripHtmlTags } from '../../core/text/html.ts';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { dollarFormula } from './formulaPattern.ts';
import { fetchTool, type LazyTool, useLazyTool } from './lazyTool.ts';
import './richText.css';

interface Tools {
  sanitiser: typeof import('./sanitiser.ts');
  typesetFormulas?: typeof import('./formulas.ts').typesetFormulas;
}
const sanitiserAlone: LazyTool<Tools> = { load: async () => ({ sanitiser: await import('./sanitiser.ts') }) };
const sanitiserAndTypesetter: LazyTool<Tools> = {
  load: async () => {
    const [sanitiser, { typesetFormulas, loadFonts }] = await Promise.all([
      import('./sanitiser.ts'),
      import('./formulas.ts'),
    ]);
    await loadFonts();
    return { sanitiser, typesetFormulas };
  },
};

/**
 * For a page whose text is still on its way: it does not begin as plain text, which is lower, then. Also for texts that
 * show later, when there may be no connection.
 */
export const preloadRichText = (html?: RichTextProps['html']) =>
  void fetchTool(hasFormula(toHtml(html)) ? sanitiserAndTypesetter : sanitiserAlone);

export interface RichTextProps extends Omit<HTMLAttributes<HTMLElement>, 'children'> {
  /** As it was stored. A record or a list shows as its JSON text. */
  html: string | object | null | undefined;
  /** Typesets `$x^2$`. */
  hasFormulas?: boolean;
  as?: ElementType;
  /** The element holds whatever its content does, so the content keeps its classes and inline styles. */
  isBox?: boolean;
  /** Called whenever the element has new markup; the function that it returns is called before the next time. */
  onDraw?: (element: HTMLElement) => ReturnType<EffectCallback>;
}

/** Content written by people. It shows as plain text until sanitiser and typesetter have loaded. */
export function RichText(props: RichTextProps) {
  const { html, hasFormulas = false, as: Element = 'div', isBox = false, className, onDraw, ...attributes } = props;
  const content = toHtml(html);
  const isTypeset = hasFormulas && hasFormula(content);
  const tools = useLazyTool(isTypeset ? sanitiserAndTypesetter : sanitiserAlone, isTypeset || /[<&]/.test(content));
  const markup = useMemo(() => {
    if (!tools) return { dangerouslySetInnerHTML: { __html: escapeHtml(stripHtmlTags(partBlocks(content))) } };
    const { sanitiser, typesetFormulas } = tools;
    return sanitiser.sanitizedHtmlProps(content, (checked) => {
      if (!isBox) sanitiser.holdInLine(checked);
      return typesetFormulas ? typesetFormulas(checked) : checked.innerHTML;
    });
  }, [content, tools, isBox]);

  const element = useRef<HTMLElement>(null);
  const draw = useEffectEvent(() => (element.current ? onDraw?.(element.current) : undefined));
  // Before the browser paints, so that a text does not show without what belongs into it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: new markup replaces what is in the element
  useLayoutEffect(() => draw(), [markup]);

  return <Element {...attributes} className={joinClasses('rich-text', className)} {...markup} ref={element} />;
}

const toHtml = (html: RichTextProps['html']) => (typeof html === 'string' ? html : html ? JSON.stringify(html) : '');
const hasFormula = (html: string) => html.search(dollarFormula) >= 0;

/** Without their tags, a heading and the paragraph below it would run into one word. */
const partBlocks = (html: string) => html.replace(/>(?=<(?:p|h\d|li|div|td|th)\b)/gi, '> ');
