import { boldMarkdownToHtml } from '../../../core/text/html.ts';
import type { RichTextProps } from '../RichText.tsx';
import { StoredContent } from './StoredContent.tsx';

interface PageContentProps {
  title?: string;
  /** As it was stored; `**word**` is bold. */
  content?: RichTextProps['html'];
}

/** Theory, a summary, an explanation. */
export function PageContent({ title, content }: PageContentProps) {
  return (
    <>
      {title && <h3 className="content-title">{title}</h3>}
      {content && <StoredContent html={typeof content === 'string' ? boldMarkdownToHtml(content) : content} />}
    </>
  );
}
