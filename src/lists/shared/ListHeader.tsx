import type { ReactNode } from 'react';
import type { Crumb, PublicUser } from '../../core/records.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Submenu } from '../../ui/buttons/Submenu.tsx';
import { Cover } from '../../ui/cards/Cover.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import type { MenuItem } from '../../ui/kit/overlays/tabs/SubmenuBase.tsx';
import { BackButton } from '../../ui/page/BackButton.tsx';
import { Breadcrumbs } from '../../ui/page/breadcrumbs/Breadcrumbs.tsx';
import { Maker } from './Maker.tsx';
import { OfficialMark } from './OfficialMark.tsx';
import './listHeader.css';

interface ListHeaderProps {
  title?: string;
  description?: string;
  wordsCount?: number;
  /** Of an exam or a quiz. */
  questionsCount?: number;
  /** Its cover has a place while the page loads. Pages that never have one leave this out. */
  book?: { cover_picture_url?: string | null };
  isFromPublisher?: boolean;
  creator?: PublicUser;
  subject?: { icon_url?: string };
  breadcrumbs?: Crumb[];
  /** The menu of a list; chapters have none. */
  actions?: ReactNode;
  subMenu?: MenuItem[] | false;
  activeTabIndex?: number;
  loading?: boolean;
  /** The list is private and not the viewer's own: only its title shows. */
  locked?: boolean;
  isPublic?: boolean;
  setIsOpenRegisterModal?: (isOpen: boolean) => void;
  /** Stands above the tabs. */
  children?: ReactNode;
}

/** The top of a list's, chapter's or topic's page: its title, its creator, what can be done with it, and its tabs. */
export function ListHeader(props: ListHeaderProps) {
  const { title, description, book, subject, breadcrumbs, subMenu, loading, locked, isPublic } = props;
  return (
    <header className="list-header">
      <Breadcrumbs breadcrumbs={breadcrumbs} loading={loading} isPublic={isPublic} className="hide-xs" />
      <div className="phone-bar">
        <BackButton />
        {subject?.icon_url && <IconImage url={subject.icon_url} />}
      </div>
      <div className="list-header-main">
        {loading
          ? 'book' in props && <Skeleton className="cover-skeleton hide-xs" />
          : book && <Cover classname="medium hide-xs" coverPicture={book.cover_picture_url} />}
        <div className="list-header-texts">
          {loading ? (
            <Skeleton type="title" />
          ) : (
            <h1>
              {title}
              {props.isFromPublisher && <OfficialMark />}
            </h1>
          )}
          <Facts {...props} />
        </div>
        {!locked && props.actions}
      </div>
      {description && <p className="list-header-description">{description}</p>}
      {/* Most lists that a user opens have been practised, and have results. */}
      {loading && !isPublic && <div className="tabs-placeholder" />}
      {props.children}
      {!locked && subMenu && subMenu.length > 0 && (
        <Submenu menuItems={subMenu} focusItemIndex={props.activeTabIndex} />
      )}
    </header>
  );
}

/** The line under the title: the creator and the number of words, on phones also the breadcrumbs. */
function Facts(props: ListHeaderProps) {
  const { breadcrumbs, creator, wordsCount, questionsCount, isPublic, setIsOpenRegisterModal } = props;
  const { t } = useTranslation();
  if (props.loading) return <Skeleton type="desc" />;
  const count = wordsCount
    ? t('general.wordWithCount', { count: wordsCount })
    : questionsCount && t('general.questionWithCount', { count: questionsCount });
  const public_profile_url = creator?.public_profile_url;
  return (
    <div className={joinClasses('list-header-facts', !public_profile_url && !count && 'hide-s hide-m hide-l')}>
      <Breadcrumbs breadcrumbs={breadcrumbs} isPublic={isPublic} className="hide-s hide-m hide-l" />
      {public_profile_url && (
        <Maker creator={creator} onClick={isPublic ? () => setIsOpenRegisterModal?.(true) : undefined} />
      )}
      {count ? <span className="hide-xs">{count}</span> : null}
    </div>
  );
}
