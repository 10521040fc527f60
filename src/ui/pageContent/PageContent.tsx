import { boldMarkdownToHtml } from '../../core/text/html.ts';
import { StoredContent } from './StoredContent.tsx';

interface PageContentProps {
  title?: string;
  /** As it was stored; `**word**` is bold. */
  content?: string | null;
}

/** Theory, a summary, an explanation. */
export function PageContent({ title, content }: PageContentProps) {
  return (
    <>
      {title && <h3 className="content-title">{title}</h3>}
      {content && <StoredContent html={boldMarkdownToHtml(content)} />}
    </>
  );
}
