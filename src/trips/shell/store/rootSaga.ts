import { all, call } from 'redux-saga/effects';
import { AncillarySaga } from '../../services/ancillaries/ancillaryEffects';
import { BaggageSaga } from '../../services/baggage/baggageEffects';
import { BoardingPassSaga } from '../../services/boardingPass/boardingPassEffects';
import { CarSaga } from '../../services/cars/carEffects';
import { ConfirmationTripSaga } from '../../services/confirmation/confirmationEffects';
import { EmailItinerarySaga, EmailReceiptSaga } from '../../services/emails/emailEffects';
import { HotelSaga } from '../../services/hotels/hotelEffects';
import { InvoiceSaga } from '../../services/invoice/invoiceEffects';
import { FrontBookingSaga } from '../../services/lists/frontBookingEffects';
import {
  CancelledTripSaga,
  CompletedTripSaga,
  TripsSaga,
  UpComingTripSaga,
  UpComingTripSagaV2,
} from '../../services/lists/tripListEffects';
import { LoungeSaga } from '../../services/lounge/loungeEffects';
import { OptionalServicesSaga } from '../../services/optionalServices/optionalServicesEffects';
import { CartSaga } from '../../services/purchase/purchaseEffects';
import { RefundDetailsSaga } from '../../services/refunds/refundEffects';
import { SeatMapSaga } from '../../services/seatMap/seatMapEffects';
import { TaxiSaga } from '../../services/taxi/taxiEffects';
import { TerminalSaga } from '../../services/terminals/terminalEffects';
import { TripAddExtrasSaga } from '../../services/tripAdd/tripAddEffects';
import { UserSaga } from '../user/userEffects';

export function* rootSaga() {
  yield all([
    call(UpComingTripSaga),
    call(UpComingTripSagaV2),
    call(CancelledTripSaga),
    call(CompletedTripSaga),
    call(ConfirmationTripSaga),
    call(SeatMapSaga),
    call(UserSaga),
    call(CarSaga),
    call(HotelSaga),
    call(InvoiceSaga),
    call(EmailItinerarySaga),
    call(EmailReceiptSaga),
    call(OptionalServicesSaga),
    call(BaggageSaga),
    call(TripsSaga),
    call(RefundDetailsSaga),
    call(FrontBookingSaga),
    call(BoardingPassSaga),
    call(CartSaga),
    call(AncillarySaga),
    call(TerminalSaga),
    call(LoungeSaga),
    call(TaxiSaga),
    call(TripAddExtrasSaga),
  ]);
}
