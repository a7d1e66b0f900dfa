import { useColors } from '../../../common/ui/colors';
import { HtmlResource } from '../cards/HtmlResource';
import { FareNotice, type FareNoticeProps, noticeStyles } from './FareNotice';

/** Notice for separate tickets, where travellers have to take care of bags and visas themselves. */
export function ValueDeals(props: FareNoticeProps) {
  const colors = useColors();
  const { ValueDeal, ValueDealsDescription } = globalThis.iLn.ListingResources;
  const style = [noticeStyles.text, { color: colors.text }];
  return (
    <FareNotice {...props} code="VD" message={<HtmlResource content={ValueDeal} style={style} />}>
      <HtmlResource content={ValueDealsDescription} style={style} />
    </FareNotice>
  );
}

export default ValueDeals;
