import { Text } from 'react-native';
import { skinStyles } from '../../ui/skins/airSkin';
import { HtmlResource } from '../cards/HtmlResource';
import { FareNotice, type FareNoticeProps, noticeStyles } from './FareNotice';

/** For a fare made of several one-way tickets. */
export function Brevassa(props: FareNoticeProps) {
  const { BrevassaNotice, BrevassaLearnMore } = globalThis.iLn.ListingResources;
  const style = [noticeStyles.text, skinStyles.textPrimary];
  return (
    <FareNotice {...props} code="FF" message={<HtmlResource content={BrevassaNotice} style={style} />}>
      <Text style={style} testID="primary-color">
        {BrevassaLearnMore}
      </Text>
    </FareNotice>
  );
}

export default Brevassa;
