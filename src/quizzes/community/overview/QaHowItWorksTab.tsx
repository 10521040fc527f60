/*
 * Explains the community with translated texts, a fixed list of rewards and the ranks of the
 * server. The texts and rewards need no request and are there at once. Only `Ranks` asks for data
 * when it mounts, and it reads the result from the community slice.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useTranslation } from '../../../core/translation/useTranslation.tsx';
import { Button } from '../../../ui/buttons/Button.tsx';
import { Icon } from '../../../ui/kit/base/Icon.tsx';
import { HelmetWrapper } from '../../../ui/page/HelmetWrapper.tsx';
import { thankYouIcon } from '../../../ui/pictures/illustrations.ts';
import { getRanks } from '../actions.ts';
import { selectCommunity } from '../reducer.ts';
import './qaHowItWorks.css';

/**
 * `as const` keeps the icon names and translation keys as exact literal types instead of plain
 * strings. The counts are only displayed, never calculated with. The icon is also the React key of
 * its entry, so it must be unique in this list.
 */
const points = [
  { icon: 'thumb-up', count: '+ 5', text: 'q_a.hiw.block_3.point_1' },
  { icon: 'chat-answered', count: '+ 10', text: 'q_a.hiw.block_3.point_2' },
  { icon: 'verified', count: '+ 50', text: 'q_a.hiw.block_3.point_3' },
] as const;

/** How questions get answers, and answers points. */
export function QaHowItWorksTab() {
  const { t } = useTranslation();
  return (
    <div className="qa-how-it-works">
      <HelmetWrapper title="titles.questions_overview_hiw" description="meta_descriptions.questions_overview" />
      <section>
        <h2>{t('q_a.hiw.block_1.title')}</h2>
        <p>{t('q_a.hiw.block_1.description')}</p>
        <Button color="grey" tabIndex={0} link="/questions" title={t('q_a.hiw.block_1.btn')} />
      </section>
      <section>
        <h2>{t('q_a.hiw.block_2.title')}</h2>
        <p>{t('q_a.hiw.block_2.description')}</p>
      </section>
      <section className="qa-points">
        <img src={thankYouIcon} alt="" />
        <h2>{t('q_a.hiw.block_3.title')}</h2>
        <p>{t('q_a.hiw.block_3.description')}</p>
        <ul>
          {points.map(({ icon, count, text }) => (
            <li key={icon}>
              <Icon name={icon} />
              <strong>{count}</strong>
              {t(text)}
            </li>
          ))}
        </ul>
      </section>
      <Ranks />
    </div>
  );
}

/**
 * As a component of its own, it redraws alone when the community slice changes, and the fixed
 * sections above it stay as they are.
 */
function Ranks() {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { ranks } = useSelector(selectCommunity);
  // `void` makes the effect return undefined, because React would take a returned value for a
  // cleanup function.
  useEffect(() => void dispatch(getRanks()), [dispatch]);
  // Until ranks have arrived, or when there are none, not even the empty list element is drawn.
  if (!ranks.length) return null;
  return (
    <ol className="qa-ranks">
      {ranks.map(({ id, logo_url, title, points_threshold, description }) => (
        <li key={id}>
          <img src={logo_url} alt="" loading="lazy" />
          <h3>{title}</h3>
          <p className="qa-rank-points">{t('q_a.hiw.rank_info', { info: points_threshold })}</p>
          <p>{description}</p>
        </li>
      ))}
    </ol>
  );
}
