/*
 * Draws skeletons in place of the cover, name and publisher while the method itself loads. A
 * change of filters leaves `loading` false, so the header stays as it is while the books reload.
 */
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Cover } from '../../ui/cards/Cover.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import { BackButton } from '../../ui/page/BackButton.tsx';
import { Breadcrumbs } from '../../ui/page/breadcrumbs/Breadcrumbs.tsx';
import type { PublisherMethod } from '../records.ts';

interface MethodHeaderProps {
  /** Empty until it has arrived. */
  method: Partial<PublisherMethod>;
  loading: boolean;
  isPublic?: boolean;
}

/** The top of a method's page: its cover, its name and its publisher. */
export function MethodHeader({ method, loading, isPublic }: MethodHeaderProps) {
  const { t } = useTranslation();
  // Fields may be missing even when nothing loads, as after a failed request; the count then falls
  // back to 0. The breadcrumbs are rendered twice, with classes that hide one on the smallest
  // width and the other on the wider ones. Only the first is told about the loading.
  const { name, cover_picture_url, publisher, books_count: count = 0, breadcrumbs } = method;
  return (
    <header className="method-header">
      <Breadcrumbs breadcrumbs={breadcrumbs} loading={loading} isPublic={isPublic} className="hide-xs" />
      <BackButton />
      <div className="method-header-main">
        {loading ? (
          <Skeleton className="cover-skeleton" />
        ) : (
          <Cover classname="medium" coverPicture={cover_picture_url} />
        )}
        <div className="method-header-texts">
          {loading ? <Skeleton type="title" /> : <h1>{name}</h1>}
          <Breadcrumbs breadcrumbs={breadcrumbs} isPublic={isPublic} className="hide-s hide-m hide-l" />
          {loading ? (
            <Skeleton type="desc" />
          ) : (
            <p>
              {publisher?.name}
              <span className="hide-xs">{t('general.bookWithCount', { count })}</span>
            </p>
          )}
        </div>
      </div>
    </header>
  );
}
