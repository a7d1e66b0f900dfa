import { memo, type ReactNode, type Ref, useCallback, useLayoutEffect, useMemo, useRef } from 'react';
import {
  FlatList,
  type FlatListProps,
  type LayoutChangeEvent,
  Platform,
  StyleSheet,
  View,
} from 'react-native';
import { useAppSelector } from '../../store/hooks';
import { selectContracts } from '../../store/listing/listingSelectors';
import type { Contract as ContractRecord } from '../../store/types';
import { FareFamilyForAirline } from './CompareBrands';
import { Contract } from './Contract';
import { cardKey, layoutOf, recordCardHeight, registerCard } from './cardHeights';
import type { ContractProps } from './contractProps';
import { ListIntro } from './ListIntro';
import { MessagePopUp } from './MessagePopUp';
import { type ListHostProps, useListPage } from './useListPage';

type ContractListProps = ListHostProps & {
  resources: typeof globalThis.iLn.ListingResources;
  /** Offers to show prices in another currency. `setCurrPopup` opens the choice. */
  showCurrencyChange?: boolean;
  setCurrPopup?: (isOpen: boolean) => void;
  renderFilterMessage?: () => ReactNode;
  setToast?: (isShown: boolean) => void;

  // The list is the page's scroll view, so header and footer scroll with the cards.
  header?: ReactNode;
  footer?: ReactNode;
  empty?: FlatListProps<ContractRecord>['ListEmptyComponent'];
  listRef?: Ref<FlatList<ContractRecord>>;
  scrolling?: Pick<FlatListProps<ContractRecord>, 'onScroll' | 'onScrollBeginDrag' | 'onContentSizeChange'>;
};

type RowProps = {
  contract: ContractRecord;
  index: number;
  page: ContractProps;
  onTick: (index: number, contract: ContractRecord) => void;
};

const ContractRow = memo(function ContractRow({ contract, index, page, onTick }: RowProps) {
  const onEachWayTap = useCallback((way: number) => onTick(way, contract), [onTick, contract]);
  const onLayout = ({ nativeEvent }: LayoutChangeEvent) =>
    recordCardHeight(contract, nativeEvent.layout.height);
  const row = useRef<View>(null);
  useLayoutEffect(() => registerCard(contract, row), [contract]);
  return (
    <View ref={row} onLayout={onLayout}>
      <Contract {...page} contract={contract} cntIndex={index} onEachWayTap={onEachWayTap} />
    </View>
  );
});

/** Only cards near the screen are rendered. */
export function ContractList(props: ContractListProps) {
  const { resources, header, footer, listRef, scrolling, showCurrencyChange, setCurrPopup } = props;
  const contracts = useAppSelector(selectContracts);
  const { page, onEachWayCheckBoxTap, showSearchProgress, hideSearchProgressPopUp } = useListPage(props);
  const renderRow = useCallback(
    ({ item, index }: { item: ContractRecord; index: number }) => (
      <ContractRow contract={item} index={index} page={page} onTick={onEachWayCheckBoxTap} />
    ),
    [page, onEachWayCheckBoxTap],
  );
  const { renderFilterMessage } = props;
  const filterMessage = useMemo(() => renderFilterMessage?.(), [renderFilterMessage]);
  const top = useMemo(
    () => (
      <>
        {header}
        <ListIntro {...{ page, showCurrencyChange, setCurrPopup, filterMessage }} />
      </>
    ),
    [header, page, showCurrencyChange, setCurrPopup, filterMessage],
  );

  const bottom = useMemo(() => <View>{footer}</View>, [footer]);

  return (
    <>
      {showSearchProgress && (
        <MessagePopUp errors={[resources.WaitWhileSearch]} clearErrors={hideSearchProgressPopUp} />
      )}
      <FlatList
        ref={listRef}
        data={contracts}
        renderItem={renderRow}
        keyExtractor={cardKey}
        getItemLayout={layoutOf}
        ListHeaderComponent={top}
        ListFooterComponent={bottom}
        ListEmptyComponent={props.empty}
        // Two cards fill a phone's first screen. The next frames render the rest.
        initialNumToRender={2}
        maxToRenderPerBatch={2}
        windowSize={5}
        scrollEventThrottle={16}
        keyboardShouldPersistTaps="handled"
        bounces={false}
        style={styles.list}
        testID="contract-list"
        {...scrolling}
      />
      <FareFamilyForAirline />
    </>
  );
}

export default ContractList;

// Turns off the browser's own scroll anchoring, because the page keeps the position itself.
const noScrollAnchor = Platform.OS === 'web' ? ({ overflowAnchor: 'none' } as object) : undefined;
const styles = StyleSheet.create({ list: { flex: 1, ...noScrollAnchor } });
