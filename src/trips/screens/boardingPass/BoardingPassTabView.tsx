import { type RefObject, useEffect, useRef } from 'react';
import { type ScrollView, StyleSheet } from 'react-native';
import { normalizeHeight, normalizeWidth } from '../../../common/ui/normalize';
import { getBoardingPassEnhancementExperimentSelector } from '../../domain/state/tripsSelectors';
import { getBoardingPassPageIdSelector } from '../../services/boardingPass/boardingPassSelectors';
import { Id } from '../../shell/elementIds';
import { useTripsSelector } from '../../shell/store/hooks';
import type { TabProps } from '../details/detailsRecords';
import { ModalScrollViewWrapper } from '../kit/ModalScrollViewWrapper';
import { BoardingPassPages } from './BoardingPassPages';

/** How far the payment page scrolls when the keyboard opens, so that the card's fields are visible. */
const CARD_SCROLL_OFFSET = normalizeHeight(100);

/** Tab for the check-in and the boarding passes of a flight. */
export function BoardingPassTabView(props: TabProps) {
  const isNewer = Boolean(useTripsSelector(getBoardingPassEnhancementExperimentSelector));
  const isPayment =
    useTripsSelector(getBoardingPassPageIdSelector) === Id.BOARDING_PASS_PAYMENT_CONFIRMATION_PAGE;
  const scroll = useRef<RefObject<ScrollView | null>>(undefined);
  const { keyboardVisible, testID = 'boarding-pass-tab-view' } = props;
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs each time the keyboard opens
  useEffect(() => {
    if (keyboardVisible && isPayment)
      scroll.current?.current?.scrollTo({ y: CARD_SCROLL_OFFSET, animated: true });
  }, [keyboardVisible]);

  return (
    <ModalScrollViewWrapper
      style={!isPayment && boardingPassStyles.root}
      testID={isNewer ? `${testID}-v2` : testID}
      showCart={props.showCart}
      showCartInModal={props.showCartInModal}
      keyboardShouldPersistTaps="handled"
      // Keeps the pay button visible while the card form grows.
      scrollToEnd={keyboardVisible && isPayment}
      setRef={(ref) => {
        scroll.current = ref;
      }}
    >
      <BoardingPassPages {...props} isNewer={isNewer} />
    </ModalScrollViewWrapper>
  );
}

const boardingPassStyles = StyleSheet.create({ root: { paddingHorizontal: normalizeWidth(20) } });
