import { skinStyles } from '../../ui/skins/airSkin';
import { HtmlResource } from '../cards/HtmlResource';
import { FareNotice, type FareNoticeProps, noticeStyles } from './FareNotice';

/** For separate tickets that leave bags and visas to the traveller. */
export function ValueDeals(props: FareNoticeProps) {
  const { ValueDeal, ValueDealsDescription } = globalThis.iLn.ListingResources;
  const style = [noticeStyles.text, skinStyles.textPrimary];
  return (
    <FareNotice {...props} code="VD" message={<HtmlResource content={ValueDeal} style={style} />}>
      <HtmlResource content={ValueDealsDescription} style={style} />
    </FareNotice>
  );
}

export default ValueDeals;
