import { Text } from 'react-native';
import { skinStyles } from '../../ui/skins/airSkin';
import { FareNotice, type FareNoticeProps, noticeStyles } from './FareNotice';

/** For a fare made of several one-way tickets. */
export const Brevassa = (props: FareNoticeProps) => (
  <FareNotice
    {...props}
    code="FF"
    message={
      <Text>
        <Text style={noticeStyles.bold}>Brevassas</Text>
        {' help you book cheaper flights and/or find more convenient time options by combining multiple '}
        {'one-way tickets.'}
      </Text>
    }
  >
    <Text style={[noticeStyles.text, skinStyles.textPrimary]} testID="primary-color">
      {globalThis.iLn.ListingResources.BrevassaLearnMore}
    </Text>
  </FareNotice>
);

export default Brevassa;
