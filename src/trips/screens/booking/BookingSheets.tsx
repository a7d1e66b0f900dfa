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
  does: BookingHandlers;
  cartSlide: CartSlide;
  showSnackbar: ShowSnackbar;
};

/** Sheets that open over the booking page, and the cart bar. */
export function BookingSheets({ page, does, cartSlide, showSnackbar }: BookingSheetsProps) {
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
          setVisible={does.setTaxiSheet}
          confirmationTrip={confirmationTrip}
          guid={guid}
          pGuid={page.profileUserId}
          loader={page.isLoading}
          onTaxiSearch={does.onTaxiSearch}
        />
      )}
      {EmailItinerary && (
        <EmailItinerary
          {...shared}
          guid={guid}
          loader={page.emailItineraryLoader}
          // Opens only after the details sheet has disappeared, so that two sheets are never visible at the same time.
          isModalVisible={page.isEmailItineraryWanted && !isTripDetailsModalVisible && isDetailsSheetGone}
          setModalVisible={does.setEmailModal}
          closeModal={does.closeEmailModal}
          onSendEmail={does.onSendEmail}
          onReloadConfirmation={does.onReloadConfirmation}
        />
      )}
      {Cart && (
        <Cart
          key="booking-details-cart"
          {...shared}
          transactionId={page.tid}
          confirmationLoader={page.confirmationLoader}
          showCart
          onDeletePress={does.onDeleteFromCart}
          translateY={cartSlide.offset}
          insideModal={false}
        />
      )}
      <TripDetails
        {...shared}
        bookingType={page.bookingType}
        guid={guid}
        isTripDetailsModalVisible={isTripDetailsModalVisible}
        setTripDetailsModal={does.setTripDetailsModal}
        tripDetailTabListType={page.tripDetailsPayload?.tripDetailTabListType}
        tripDetailActiveTabType={page.tripDetailsPayload?.tripDetailActiveTabType}
        tripDetailsModalState={page.tripDetailsModalState}
        confirmationLoader={page.confirmationLoader}
        onChangeTabList={does.onChangeTabList}
        showTabList
        flowType={page.flowType}
        isPackage={page.isPackage}
        hasDpBookings={page.dpBookings.length > 0}
        onAddBaggage={does.onAddBaggage}
        onAddNow={does.onAddNow}
        showCart={page.showCart}
        showDisclaimer={page.showDisclaimer}
        onDeleteFromCart={does.onDeleteFromCart}
        onReloadConfirmation={does.onReloadConfirmation}
        seatMapResponse={page.seatMapResponse}
        seatMapLoader={page.seatMapLoader}
        onGetSeatMap={does.onGetSeatMap}
        cartTranslateY={cartSlide.offset}
        onOpenChatbot={does.onOpenChatbot}
        handleCartForSeatmap={does.handleCartForSeatmap}
        selectSameBaggageForAllPax={does.selectSameBaggageForAllPax}
        removeSelectedBaggagesForSegment={does.removeSelectedBaggagesForSegment}
        onBaggagePolicy={does.onBaggagePolicy}
        cartItemsCount={page.cartItemsCount}
        onHidden={() => setDetailsSheetGone(true)}
      />
    </>
  );
}
