import type { ReactNode } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Submenu } from '../../ui/buttons/Submenu.tsx';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { joinClasses } from '../../ui/kit/base/joinClasses.ts';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import type { MenuItem } from '../../ui/kit/overlays/tabs/SubmenuBase.tsx';
import { BackButton } from '../../ui/page/BackButton.tsx';
import './subjectHeader.css';

interface SubjectHeaderProps {
  name?: string;
  /** The subject's icon. */
  logo?: string;
  loading?: boolean;
  /** Where the arrow leads on phones: to the former page unless given. */
  goBack?: () => void;
  /** Empty while it loads. */
  subMenu?: MenuItem[];
  activeTabIndex?: number;
  /** Offers to ask for a book that is missing. */
  toggleSelectBookModal?: () => void;
  /** What can be done with the subject; visitors do not see it. */
  actions?: ReactNode;
  isPublic?: boolean;
}

/** The top of a subject's page, and of the page where its books are chosen. */
export function SubjectHeader(props: SubjectHeaderProps) {
  const { name, logo, loading, goBack, subMenu, toggleSelectBookModal, actions } = props;
  const { t } = useTranslation();
  const hasTabs = subMenu && subMenu.length > 1;
  return (
    <header className={joinClasses('subject-header', hasTabs && 'with-submenu')}>
      <BackButton onClick={goBack} />
      <div className="subject-header-main">
        <IconImage url={logo} loading={loading} />
        {loading ? <Skeleton type="title" /> : <h1>{name}</h1>}
        {!props.isPublic && !loading && actions}
        {toggleSelectBookModal && !loading && (
          <Button
            type="link"
            color="purple"
            btnType="button"
            className="other-books-btn"
            title={t('select_book.other_books_btn')}
            tabIndex={0}
            onClick={toggleSelectBookModal}
          />
        )}
      </div>
      {loading && subMenu && <div className="tabs-placeholder" />}
      {hasTabs && <Submenu menuItems={subMenu} focusItemIndex={props.activeTabIndex} />}
    </header>
  );
}
