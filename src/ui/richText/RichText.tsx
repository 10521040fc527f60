import {
  type EffectCallback,
  type ElementType,
  type HTMLAttributes,
  useEffect,
  useEffectEvent,
  useMemo,
  useRef,
} from 'react';
import { escapeHtml, stripHtmlTags } from '../../core/text/html.ts';
import { dollarFormula } from './formulaPattern.ts';
import { type LazyTool, useLazyTool } from './lazyTool.ts';

const sanitiserTool: LazyTool<typeof import('./sanitiser.ts')> = { load: () => import('./sanitiser.ts') };
const typesetterTool: LazyTool<typeof import('./formulas.ts')> = { load: () => import('./formulas.ts') };

export interface RichTextProps extends Omit<HTMLAttributes<HTMLElement>, 'children'> {
  /** As it was stored. A record or a list shows as its JSON text. */
  html: string | object | null | undefined;
  /** Typesets `$x^2$`. */
  hasFormulas?: boolean;
  as?: ElementType;
  /** Called whenever new markup stands in the element; what it returns is called before the next. */
  onDraw?: (element: HTMLElement) => ReturnType<EffectCallback>;
}

/** Content written by people. Until what it needs has been fetched, its plain text shows. */
export function RichText({ html, hasFormulas = false, as: Element = 'div', onDraw, ...attributes }: RichTextProps) {
  const content = typeof html === 'string' ? html : html ? JSON.stringify(html) : '';
  const hasFormula = hasFormulas && dollarFormula.test(content);
  const sanitiser = useLazyTool(sanitiserTool, hasFormula || /[<&]/.test(content));
  const typesetter = useLazyTool(typesetterTool, hasFormula);
  const markup = useMemo(
    () =>
      sanitiser?.sanitizedHtmlProps(content, typesetter?.typesetFormulas) ?? {
        dangerouslySetInnerHTML: { __html: escapeHtml(stripHtmlTags(content)) },
      },
    [content, sanitiser, typesetter],
  );

  const element = useRef<HTMLElement>(null);
  const draw = useEffectEvent(() => (element.current ? onDraw?.(element.current) : undefined));
  // biome-ignore lint/correctness/useExhaustiveDependencies: the element is drawn anew with its markup
  useEffect(() => draw(), [markup]);

  return <Element {...attributes} {...markup} ref={element} />;
}
