/*
 * Shows a list in printable form, under a header that leads back to the list and switches between
 * table and cards. The address decides the list and the form, useLoadedList supplies the data, and
 * Sheet passes it through arrangeSheet before PrintPairTable draws it. The order chosen in
 * PrintListActions is kept in Sheet, so a change there arranges the rows anew without loading the
 * list again.
 */
import { useMemo, useState } from 'react';
import type { PageProps } from '../../../core/addresses/routing.ts';
import { getSlug } from '../../../core/text/titles.ts';
import { localizePath } from '../../../core/translation/languages.ts';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Submenu } from '../../../ui/buttons/Submenu.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { PageMain } from '../../../ui/page/PageMain.tsx';
import { getListPath } from '../../listPath.ts';
import { isLocked, isRefused } from '../listAccess.ts';
import { NotSharedState } from '../page/NotSharedState.tsx';
import type { ListDetails } from '../reducer.ts';
import { getPrintListTabs } from '../tabs.ts';
import { useLoadedList } from '../useLoadedList.ts';
import { PrintListActions } from './PrintListActions.tsx';
import { PrintPairTable } from './PrintPairTable.tsx';
import { arrangeSheet, type PrintOrder } from './printSheet.ts';
import './printListPage.css';

/** A list on paper: as a table, or as cards to cut out. */
export default function PrintListPage({ parameters: { id = '', title: slug }, pattern }: PageProps) {
  // Has no id until it has loaded. isLocked can be true for such an empty list, so it is asked
  // only once there is an id; otherwise the notice could flash up during loading. Until the title
  // arrives, the slug from the address takes its place.
  const list = useLoadedList(id);
  // Also gives the place of the open tab in the header: 0 for the table, 1 for the cards.
  const isCards = pattern.endsWith('/print-cards');
  return (
    <PageMain className="print-list">
      <HelmetWrapper title="titles.print_list" titleProps={{ list_title: list.title ? getSlug(list.title) : slug }} />
      <PrintHeader id={id} title={list.title ?? slug} activeTabIndex={Number(isCards)} />
      {isRefused(list) || (list.id !== undefined && isLocked(list)) ? (
        <NotSharedState />
      ) : (
        <Sheet list={list} kind={isCards ? 'card-cell' : 'table-cell'} />
      )}
    </PageMain>
  );
}

interface PrintHeaderProps {
  id: string;
  title?: string;
  activeTabIndex: number;
}

function PrintHeader({ id, title, activeTabIndex }: PrintHeaderProps) {
  const { t } = useTranslation();
  return (
    <header className="print-list-header hide-on-print">
      <Button
        type="link"
        className="back-btn"
        iconName="arrow-back"
        link={getListPath(id, title)}
        tabIndex={0}
        aria-label={t('print_list.back_to_list')}
      >
        <span className="text hide-xs">{t('print_list.back_to_list')}</span>
      </Button>
      <h1>{t('print_list.header')}</h1>
      <Submenu
        menuItems={getPrintListTabs(t).map(({ value, ...tab }) => ({
          ...tab,
          link: localizePath(getListPath(id, title, value)),
        }))}
        focusItemIndex={activeTabIndex}
      />
    </header>
  );
}

function Sheet({ list, kind }: { list: ListDetails; kind: 'table-cell' | 'card-cell' }) {
  // Starts with the columns unswapped and no alphabetical sorting, and is forgotten when the sheet
  // leaves the screen.
  const [order, setOrder] = useState<PrintOrder>({ isAlphabetical: false, isSwapped: false });
  // Computed anew only when the list or the order is a different object, so a change of order has
  // to come as a new object and not as an altered old one.
  const sheet = useMemo(() => arrangeSheet(list, order), [list, order]);
  return (
    <>
      <PrintListActions title={list.title ?? ''} order={order} onChange={setOrder} />
      <PrintPairTable {...sheet} title={list.title} kind={kind} />
    </>
  );
}
