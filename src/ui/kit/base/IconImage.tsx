import { glyphClass } from './Icon.tsx';
import { joinClasses } from './joinClasses.ts';
import { Skeleton } from './Skeleton.tsx';
import { useTheme } from './ThemeProvider.tsx';
import './IconImage.css';

export interface IconImageProps {
  url?: string | null;
  /** The code of a country flag or the name of a glyph, whichever `type` says; else the flag of a language. */
  name?: string | null;
  type?: 'country' | 'icon';
  loading?: boolean;
  className?: string;
}

/** The small square picture before a subject, a list or a language. */
export function IconImage({ url, name, type, loading, className }: IconImageProps) {
  const { theme } = useTheme();
  if (loading) return <Skeleton type="circle" className={joinClasses('medium', className)} />;
  return (
    <span className={joinClasses('vorp-icon-image', className, theme)}>
      {url ? <img src={url} alt="" /> : <Sign name={name} type={type} />}
    </span>
  );
}

function Sign({ name, type }: Pick<IconImageProps, 'name' | 'type'>) {
  if (!name) return null;
  const flag = `${type ?? 'flag'} ${type ?? 'flag'}-${name}`;
  return <i aria-hidden="true" className={type === 'icon' ? glyphClass(name) : flag} />;
}
