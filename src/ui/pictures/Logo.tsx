/*
 * Draws the wordmark as one inline SVG, which assistive technology meets as a single picture named
 * after the brand. The data of each path is also its React key, so no two paths may be equal.
 */
import { BRAND_NAME } from '../../core/settings.ts';
import { wordmarkPaths } from '../kit/icons/wordmark.ts';

export const Logo = ({ className = '', color = 'white' }: { className?: string; color?: string }) => (
  <svg className={`logo ${className}`} width="120" height="48" viewBox="0 0 120 48" role="img" aria-label={BRAND_NAME}>
    {wordmarkPaths.map((path) => (
      <path key={path} d={path} fill={color} />
    ))}
  </svg>
);
