import { Text } from 'react-native';
import { useColors } from '../../../common/ui/colors';
import { HtmlResource } from '../cards/HtmlResource';
import { FareNotice, type FareNoticeProps, noticeStyles } from './FareNotice';

/** Notice for a fare that consists of several one-way tickets. */
export function Brevassa(props: FareNoticeProps) {
  const colors = useColors();
  const { BrevassaNotice, BrevassaLearnMore } = globalThis.iLn.ListingResources;
  const style = [noticeStyles.text, { color: colors.text }];
  return (
    <FareNotice {...props} code="FF" message={<HtmlResource content={BrevassaNotice} style={style} />}>
      <Text style={style} testID="primary-color">
        {BrevassaLearnMore}
      </Text>
    </FareNotice>
  );
}

export default Brevassa;
