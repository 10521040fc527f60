/*
 * Draws a placeholder of picture, texts, progress bar and up to two buttons, leaving out the parts
 * that its props do not ask for. The load and error events of the picture drive a state that
 * chooses between skeleton, picture and nothing, while `loading` puts skeletons in place of the
 * texts. The same props go on to Actions, whose buttons stay visible during `loading` but have no
 * click handler then.
 */
import { memo, type ReactNode, useState } from 'react';
import { Button, type ButtonProps } from '../buttons/Button.tsx';
import { joinClasses } from '../kit/base/joinClasses.ts';
import { Skeleton } from '../kit/base/Skeleton.tsx';
import { useOnChange } from '../kit/base/useOnChange.ts';
import { ProgressBar } from '../kit/display/ProgressBar.tsx';
import './emptyState.css';

interface EmptyStateProps {
  image?: string;
  title?: string;
  /** It is all that the page shows, and its title that of the page. */
  isWholePage?: boolean;
  description?: ReactNode;
  /** Without it there is no main button. */
  handleOnClick?: (() => void) | false;
  btnTitle?: string;
  btnType?: ButtonProps['type'];
  btnColor?: ButtonProps['color'];
  /**
   * Left out, it becomes "add"; null gives a button without an icon, because a default value only
   * replaces undefined.
   */
  btnIcon?: string | null;
  hideIcon?: boolean;
  btnLoading?: boolean;
  /** A badge on the main button. */
  label?: string;
  /** "mobile" keeps the picture small at every width. */
  className?: string;
  showExtraBtn?: boolean;
  extraBtnTitle?: string;
  extraBtnIcon?: string;
  extraBtnOnClick?: () => void;
  extraBtnLoading?: boolean;
  /**
   * The bar waits until `loading` is over, and stands at 0 when `progress` is left out.
   */
  showProgress?: boolean;
  /** In percent. */
  progress?: number;
  /** Stands between the two buttons. */
  customAction?: ReactNode;
  /**
   * Puts skeletons for picture, title and description, even for those that were not given.
   */
  loading?: boolean;
  /** The picture beside the texts. */
  compact?: boolean;
}

/** What a screen shows when it has nothing to list, or wants something done first. */
export const EmptyState = memo(function EmptyState(props: EmptyStateProps) {
  const { image, title, description, compact, loading, showProgress, progress = 0 } = props;
  const [imageState, setImageState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  // A new address starts over. Without this, a "failed" left by the old picture would keep the new
  // one from being mounted, and it could never report that it loaded.
  useOnChange(image, () => setImageState('loading'));
  const Title = props.isWholePage ? 'h1' : 'h2';
  // Stays true while the picture loads: the img must be in the tree beside its skeleton, since its
  // own events are what end the "loading" state.
  const hasImage = Boolean(image) && imageState !== 'failed';
  const isImageMissing = loading || (hasImage && imageState === 'loading');
  return (
    <div className={joinClasses('empty-state', props.className, compact && 'compact', isImageMissing && 'loading-img')}>
      {isImageMissing && <Skeleton type="image" className="skeleton-image" />}
      {hasImage && (
        <img
          src={image}
          alt="missingStatement"
          onLoad={() => setImageState('loaded')}
          onError={() => setImageState('failed')}
        />
      )}
      <div className="empty-state-content">
        {(title || loading) && (
          <Title className="title">{loading ? <Skeleton type="title" className="skeleton-title" /> : title}</Title>
        )}
        {(description || loading) && (
          <div className="description">
            {loading ? <Skeleton type="desc" className="skeleton-desc" /> : description}
          </div>
        )}
        {showProgress && !loading && <ProgressBar lineSize="medium" value={progress} aria-label={title} />}
        <Actions {...props} />
      </div>
    </div>
  );
});

/**
 * The main button depends on `handleOnClick`, the second one on `showExtraBtn` alone, so that one
 * can stand there without a callback and a click on it does nothing. Both callbacks are wrapped so
 * that they get no click event as an argument.
 */
function Actions({ handleOnClick, extraBtnOnClick, btnIcon = 'add', loading, ...props }: EmptyStateProps) {
  return (
    <div className="actions">
      {handleOnClick && (
        <Button
          type={props.btnType || 'primary'}
          className="empty-state-btn"
          color={props.btnColor}
          title={props.btnTitle}
          iconName={props.hideIcon ? undefined : (btnIcon ?? undefined)}
          label={props.label}
          loading={props.btnLoading}
          tabIndex={0}
          onClick={loading ? undefined : () => handleOnClick()}
        />
      )}
      {props.customAction}
      {props.showExtraBtn && (
        <Button
          type="link"
          className="extra-btn purple"
          title={props.extraBtnTitle}
          iconName={props.extraBtnIcon}
          loading={props.extraBtnLoading}
          tabIndex={0}
          onClick={loading ? undefined : () => extraBtnOnClick?.()}
        />
      )}
    </div>
  );
}
