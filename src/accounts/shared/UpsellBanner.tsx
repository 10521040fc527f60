/*
 * Shows a sign-up invitation with a picture, a list of reasons and one button. The item kind
 * decides the picture and the wording of the reasons; the item itself is used only for the
 * analytics event. A press first dispatches the event that describePress builds and then navigates
 * to the sign-up page.
 */
import { useDispatch } from 'react-redux';
import { navigate } from '../../core/addresses/navigation.ts';
import { sendEventRequest } from '../../core/events/events.ts';
import { useTranslation } from '../../core/translation/useTranslation.tsx';
import { Button } from '../../ui/buttons/Button.tsx';
import { Icon } from '../../ui/kit/base/Icon.tsx';
import { useSearchQuery } from '../../ui/page/visitors/useSearchQuery.ts';
import { bookSelectionIcon, bookSelectionListIcon } from '../../ui/pictures/illustrations.ts';
import { describePress, type Item, type ItemKind } from './describePress.ts';
import './upsellBanner.css';

/**
 * Each number is both the React key and part of a translation key: 2 reads upsell_banner.usps.2,
 * or upsell_banner.usps.2_list for a list. A fifth reason needs both texts.
 */
const sellingPoints = [1, 2, 3, 4] as const;

/** Invites a visitor to sign up. The address of the sign-up page says which item they came from. */
export function UpsellBanner({ type, data }: { type: ItemKind; data: Item }) {
  const { t } = useTranslation();
  const dispatch = useDispatch();
  const { generateSearchString } = useSearchQuery();
  const signUp = () => {
    dispatch(sendEventRequest(describePress(type, data)));
    navigate(`/sign-up?${generateSearchString('sign-up')}`);
  };
  // Topics and questions share one picture and one set of reasons.
  const isList = type === 'list';
  return (
    <section className="upsell-banner">
      <h2>{t('upsell_banner.title')}</h2>
      <img src={isList ? bookSelectionListIcon : bookSelectionIcon} width="320" height="214" alt="" />
      <div className="upsell-banner-reasons">
        <ul>
          {sellingPoints.map((point) => (
            <li key={point}>
              <Icon name="check" />
              {t(isList ? `upsell_banner.usps.${point}_list` : `upsell_banner.usps.${point}`)}
            </li>
          ))}
        </ul>
        <Button title={t('upsell_banner.btn')} btnType="button" tabIndex={0} onClick={signUp} />
      </div>
    </section>
  );
}
