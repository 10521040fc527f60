import { memo } from 'react';
import { useSelector } from 'react-redux';
import type { WithRouter } from '../../core/addresses/history.ts';
import { AVAILABLE_LANGUAGES, BRAND_NAME, FRONTEND_URL } from '../../core/settings.ts';
import type { TextKey } from '../../core/translation/keys.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { useDocumentHead } from './documentHead.ts';

interface Props {
  title?: TextKey;
  titleProps?: Record<string, unknown>;
  /** A finished title, in place of a key. */
  titleContent?: string;
  description?: TextKey;
  descProps?: Record<string, unknown>;
  descContent?: string;
  /** Search engines leave the page out. */
  noIndex?: boolean;
  /** What the pre-rendering service reports, such as "404". */
  prerenderStatusCode?: string;
}

/** The window title, and what search engines read about a page. */
export const HelmetWrapper = memo(function HelmetWrapper(props: Props) {
  const { t } = useTranslation();
  const path = useSelector((state: WithRouter) => state.router.location.pathname);
  const { title, titleProps, titleContent, description, descProps, descContent } = props;
  useDocumentHead({
    title: titleContent || (title && `${t(title, titleProps)} | ${BRAND_NAME}`),
    description: descContent || (description && t(description, descProps)),
    alternates: getAlternateLanguageLinks(path),
    noIndex: Boolean(props.noIndex),
    prerenderStatusCode: props.prerenderStatusCode,
  });
  return null;
});

/** The addresses of a page in every language, and the one without a language. */
export function getAlternateLanguageLinks(path: string) {
  const rest = path.split('/').slice(2).join('/');
  return [
    ...AVAILABLE_LANGUAGES.map((language) => ({ hrefLang: language, href: `${FRONTEND_URL}/${language}/${rest}` })),
    { hrefLang: 'x-default', href: `${FRONTEND_URL}/${rest}` },
  ];
}
