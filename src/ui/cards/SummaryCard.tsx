import { memo, type ReactNode } from 'react';
import { Icon } from '../kit/base/Icon.tsx';
import { Skeleton } from '../kit/base/Skeleton.tsx';
import './summaryCard.css';

interface SummaryCardProps {
  title: string;
  iconName?: string;
  info?: string | number;
  /** Stands beside the figure. */
  subInfo?: string;
  loading?: boolean;
  /** Replaces icon and figure, also while loading. */
  customElement?: ReactNode;
  /** The address of a picture that adds nothing to the figure. */
  picture?: string;
}

/** One figure of a summary. */
export const SummaryCard = memo(function SummaryCard(props: SummaryCardProps) {
  const { title, iconName, info, subInfo, loading, customElement, picture } = props;
  return (
    <div className="summary-card">
      <h2>{title}</h2>
      <div className="summary-card-body">
        {customElement ?? (
          <>
            {iconName && <Icon name={iconName} className="hide-xs" />}
            {loading ? <Skeleton type="desc" /> : <span className="info">{info}</span>}
          </>
        )}
        {subInfo && <span className="sub-info">{subInfo}</span>}
      </div>
      {picture && <img src={picture} alt="" />}
    </div>
  );
});
