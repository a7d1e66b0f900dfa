import { useColors } from '../../../common/ui/colors';
import { HtmlResource } from '../cards/HtmlResource';
import { FareNotice, type FareNoticeProps, noticeStyles } from './FareNotice';

/** Notice for the lowest brand of a fare that has better ones. */
export function BasicEconomy(props: FareNoticeProps) {
  const colors = useColors();
  const { BasicEconomyDescription, BasicEconomyLearnMore } = globalThis.iLn.ListingResources;
  const style = [noticeStyles.text, { color: colors.text }];
  return (
    <FareNotice
      {...props}
      code="BE"
      message={<HtmlResource content={BasicEconomyDescription} style={style} />}
    >
      <HtmlResource content={BasicEconomyLearnMore} style={style} dotListView />
    </FareNotice>
  );
}

export default BasicEconomy;
