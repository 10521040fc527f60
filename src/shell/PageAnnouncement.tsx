import { useSelector } from 'react-redux';
import { selectRouter } from '../core/addresses/history.ts';
import { BRAND_NAME } from '../core/settings.ts';
import { usePageTitle } from '../ui/page/documentHead.ts';

/** Reads out the title of each page that opens. For the first one, browsers do it themselves. */
export function PageAnnouncement() {
  const { visit } = useSelector(selectRouter);
  const title = usePageTitle();
  // While a page is loading, the title is the bare name of the product.
  const isNews = visit > 0 && title !== BRAND_NAME;
  return (
    <p aria-live="polite" className="visually-hidden">
      {isNews && title}
    </p>
  );
}
