import type { ReactNode } from 'react';
import { IconImage } from '../../ui/kit/base/IconImage.tsx';
import { Skeleton } from '../../ui/kit/base/Skeleton.tsx';
import type { ListLocale } from '../records.ts';
import './listSection.css';

interface LanguageRowProps {
  locales?: readonly (ListLocale | undefined)[];
  /** The heading of a further column. */
  children?: ReactNode;
}

/** Above the columns of the rows; phones show both words in one. */
export const LanguageRow = ({ locales = [undefined, undefined], children }: LanguageRowProps) => (
  <div className="list-section-languages hide-xs">
    {locales.map((locale, index) => {
      const flag = locale?.flag_code ?? locale?.flag;
      return (
        // biome-ignore lint/suspicious/noArrayIndexKey: both words may be in one language
        <span key={index}>
          {locale ? (
            <>
              {flag && <IconImage type="country" name={flag} />}
              {locale.name}
            </>
          ) : (
            <>
              <Skeleton type="circle" className="medium" />
              <Skeleton type="desc" />
            </>
          )}
        </span>
      );
    })}
    {children && <span>{children}</span>}
  </div>
);
