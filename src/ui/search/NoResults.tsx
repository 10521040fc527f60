/*
 * Chooses the title, advice and button for a list without results, and passes them to
 * `EmptyState`. Applied filters come first, then a search text, and only when there is neither
 * does the screen's own text for an empty list show. The picture and the extra button are chosen
 * apart from these three cases.
 */
import type { ReactNode } from 'react';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { EmptyState } from '../cards/EmptyState.tsx';
import { noResultsIcon, searchingIcon } from '../pictures/illustrations.ts';
import type { AppliedFilters } from './records.ts';

/**
 * Screens hand these on through `SearchFilterSort`, which works out `appliedFilters`, `hasFilters`
 * and `onClear` itself.
 */
export interface NoResultsProps {
  /** Of the list that holds nothing at all. */
  emptyTitle?: string;
  emptyDescription?: ReactNode;
  emptyImage?: string;
  emptyBtn?: { title: string; icon?: string; onClick: () => void };
  /**
   * The handler is `onclick` here, but `onClick` in `emptyBtn`.
   */
  emptyExtraBtn?: { title: string; icon?: string; onclick: () => void };
  /** Replaces the usual advice when filters, or only a search, leave no results. */
  noResultDescWithFilters?: ReactNode;
  noResultDescWithoutFilters?: ReactNode;
  appliedFilters: AppliedFilters;
  hasFilters: boolean;
  onClear: () => void;
}

/** Says why there are no results: the list is empty, or a search or filters match nothing. */
export function NoResults(props: NoResultsProps) {
  const { appliedFilters, hasFilters, onClear, emptyBtn, emptyExtraBtn } = props;
  const { search_terms } = appliedFilters;
  const { t } = useTranslation();
  // Shared by the two cases without filters; without `emptyBtn` the handler and the title are
  // undefined and the icon is null.
  const ownButton = { handleOnClick: emptyBtn?.onClick, btnTitle: emptyBtn?.title, btnIcon: emptyBtn?.icon ?? null };
  // With a filter and the search "xyz" together, the text is about the filters and the button
  // calls `onClear`, while the picture is still the one for searching, as it depends on
  // `search_terms` alone.
  const state = hasFilters
    ? {
        title: t('search_filter.empty_state.title'),
        description: props.noResultDescWithFilters || t('search_filter.empty_state.description'),
        handleOnClick: onClear,
        btnTitle: t('general.clear_filter'),
        hideIcon: true,
      }
    : search_terms
      ? {
          title: t('search_filter.empty_state.title_with_search', { search_terms }),
          description: props.noResultDescWithoutFilters || t('search_filter.empty_state.description_with_search'),
          ...ownButton,
        }
      : { title: props.emptyTitle, description: props.emptyDescription, ...ownButton };
  return (
    <EmptyState
      image={search_terms ? searchingIcon : props.emptyImage || noResultsIcon}
      showExtraBtn={Boolean(emptyExtraBtn)}
      extraBtnTitle={emptyExtraBtn?.title}
      extraBtnIcon={emptyExtraBtn?.icon}
      extraBtnOnClick={emptyExtraBtn?.onclick}
      {...state}
    />
  );
}
