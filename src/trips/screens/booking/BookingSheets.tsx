import { useEffect, useState } from 'react';
import { sheetParts } from '../details/sheetParts';
import type { ShowSnackbar } from '../kit/snackbar/withSnackbarWrapper';
import type { CartSlide } from '../kit/useCartSlide';
import { bookingParts } from './bookingParts';
import { TripDetails } from './DetailsSheet';
import type { BookingHandlers } from './handlers/bookingHandlers';
import type { BookingPage } from './page/useBookingPage';

type BookingSheetsProps = {
  page: BookingPage;
  handlers: BookingHandlers;
  cartSlide: CartSlide;
  showSnackbar: ShowSnackbar;
};

/** Sheets that open over the booking page, and the cart bar. */
export function BookingSheets({ page, handlers, cartSlide, showSnackbar }: BookingSheetsProps) {
  const { guid, confirmationTrip, isTripDetailsModalVisible } = page;
  const [isDetailsSheetGone, setDetailsSheetGone] = useState(true);
  useEffect(() => {
    if (isTripDetailsModalVisible) setDetailsSheetGone(false);
  }, [isTripDetailsModalVisible]);

  const TaxiSheet = page.user && bookingParts.TaxiSheet?.();
  const EmailItinerary = page.user && sheetParts.EmailItinerary?.();
  const Cart = page.user && page.showCart && sheetParts.Cart?.();
  const shared = { trip: page.booking, confirmationTrip, tripType: page.tripType, showSnackbar };
  return (
    <>
      {TaxiSheet && (
        <TaxiSheet
          visible={page.isTaxiSheetOpen && !page.isLoading}
          setVisible={handlers.setTaxiSheet}
          confirmationTrip={confirmationTrip}
          guid={guid}
          pGuid={page.profileUserId}
          loader={page.isLoading}
          onTaxiSearch={handlers.onTaxiSearch}
        />
      )}
      {EmailItinerary && (
        <EmailItinerary
          {...shared}
          guid={guid}
          loader={page.emailItineraryLoader}
          // Opens only after the details sheet has disappeared, so that two sheets are never visible at the same time.
          isModalVisible={page.isEmailItineraryWanted && !isTripDetailsModalVisible && isDetailsSheetGone}
          setModalVisible={handlers.setEmailModal}
          closeModal={handlers.closeEmailModal}
          onSendEmail={handlers.onSendEmail}
          onReloadConfirmation={handlers.onReloadConfirmation}
        />
      )}
      {Cart && (
        <Cart
          key="booking-details-cart"
          {...shared}
          transactionId={page.tid}
          confirmationLoader={page.confirmationLoader}
          showCart
          onDeletePress={handlers.onDeleteFromCart}
          translateY={cartSlide.offset}
          insideModal={false}
        />
      )}
      <TripDetails
        {...shared}
        bookingType={page.bookingType}
        guid={guid}
        isTripDetailsModalVisible={isTripDetailsModalVisible}
        setTripDetailsModal={handlers.setTripDetailsModal}
        tripDetailTabListType={page.tripDetailsPayload?.tripDetailTabListType}
        tripDetailActiveTabType={page.tripDetailsPayload?.tripDetailActiveTabType}
        tripDetailsModalState={page.tripDetailsModalState}
        confirmationLoader={page.confirmationLoader}
        onChangeTabList={handlers.onChangeTabList}
        showTabList
        flowType={page.flowType}
        isPackage={page.isPackage}
        hasDpBookings={page.dpBookings.length > 0}
        onAddBaggage={handlers.onAddBaggage}
        onAddNow={handlers.onAddNow}
        showCart={page.showCart}
        showDisclaimer={page.showDisclaimer}
        onDeleteFromCart={handlers.onDeleteFromCart}
        onReloadConfirmation={handlers.onReloadConfirmation}
        seatMapResponse={page.seatMapResponse}
        seatMapLoader={page.seatMapLoader}
        onGetSeatMap={handlers.onGetSeatMap}
        cartTranslateY={cartSlide.offset}
        onOpenChatbot={handlers.onOpenChatbot}
        handleCartForSeatmap={handlers.handleCartForSeatmap}
        selectSameBaggageForAllPax={handlers.selectSameBaggageForAllPax}
        removeSelectedBaggagesForSegment={handlers.removeSelectedBaggagesForSegment}
        onBaggagePolicy={handlers.onBaggagePolicy}
        cartItemsCount={page.cartItemsCount}
        onHidden={() => setDetailsSheetGone(true)}
      />
    </>
  );
}
