import type { ReducerMap } from '../../../kit/store/createReducerManager';
import { AncillaryReducer } from '../../services/ancillaries/ancillaryReducer';
import { BaggageReducer } from '../../services/baggage/baggageReducer';
import { BoardingPassReducer } from '../../services/boardingPass/boardingPassReducer';
import { CarReducer } from '../../services/cars/carReducer';
import { ConfirmationReducer } from '../../services/confirmation/confirmationReducer';
import { EmailItineraryReducer, EmailReceiptReducer } from '../../services/emails/emailReducers';
import { UpcomingBookingCardReducer } from '../../services/homeCard/homeCardReducer';
import { HotelReducer } from '../../services/hotels/hotelReducer';
import { InvoiceReducer } from '../../services/invoice/invoiceReducer';
import { CancelledReducer } from '../../services/lists/cancelledReducer';
import { CompletedReducer } from '../../services/lists/completedReducer';
import { FrontBookingReducer } from '../../services/lists/frontBookingReducer';
import { UpComingReducer, UpComingReducerV2 } from '../../services/lists/upcomingReducers';
import { LoungeAccessReducer } from '../../services/lounge/loungeReducer';
import { KeptChoicesReducer } from '../../services/openBooking/keptChoices';
import { OptionalServicesReducer } from '../../services/optionalServices/optionalServicesReducer';
import { PaymentOptionsReducers } from '../../services/payment/paymentReducers';
import { PurchaseReducer } from '../../services/purchase/purchaseReducer';
import { RefundDetailsReducer } from '../../services/refunds/refundReducer';
import { SeatMapReducer } from '../../services/seatMap/seatMapReducer';
import { TaxiReducer } from '../../services/taxi/taxiReducer';
import { TerminalReducer } from '../../services/terminals/terminalReducer';
import { TripAddExtrasReducer } from '../../services/tripAdd/tripAddReducer';
import { ChatbotReducer } from '../chatState/chatReducer';
import { GlobalReducer } from '../global/globalReducer';
import { ModalReducer } from '../modals/modalReducer';
import { RoutingReducer } from '../routing/routingReducer';
import { CoachMarksReducer } from '../tours/coachMarksReducer';
import { UserReducer } from '../user/userReducer';

/** Returns the slices of the Trips store. Called when the store is created. */
export const rootReducer = (): ReducerMap =>
  ({
    AncillaryReducer,
    BaggageReducer,
    BoardingPassReducer,
    CancelledReducer,
    CarReducer,
    ChatbotReducer,
    CoachMarksReducer,
    CompletedReducer,
    ConfirmationReducer,
    EmailItineraryReducer,
    EmailReceiptReducer,
    FrontBookingReducer,
    GlobalReducer,
    HotelReducer,
    InvoiceReducer,
    KeptChoicesReducer,
    ModalReducer,
    OptionalServicesReducer,
    PurchaseReducer,
    RefundDetailsReducer,
    RoutingReducer,
    SeatMapReducer,
    TerminalReducer,
    TaxiReducer,
    UpComingReducer,
    UpComingReducerV2,
    UserReducer,
    LoungeAccessReducer,
    UpcomingBookingCardReducer,
    TripAddExtrasReducer,
    ...PaymentOptionsReducers,
  }) as ReducerMap;
