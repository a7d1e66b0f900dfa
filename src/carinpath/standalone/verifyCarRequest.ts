import { withServiceOrigin } from '../../common/tables/addresses';
import { CONVERSATION, sharedCriteria } from './carRentalProps';

const STAGING = withServiceOrigin('https://staging.zentaro.example');

/** Sample request for verifying a car. */
export const verifyCarRequest = {
  carID: '1042_3_ECAR_AL_JFK_7f4c1d28-63ab-4e90-b8d5-29e07a5c61f4',
  searchCriteria: {
    ...sharedCriteria,
    AffiliateCode: null,
    PickupLocation: 'JFK - John F. Kennedy International Airport, New York, United States',
    DropoffLocation: 'JFK - John F. Kennedy International Airport, New York, United States',
    PickupDateTime: '2025-02-22T03:21:00.000Z',
    DropOffDateTime: '2025-02-24T12:45:00.000Z',
    ConversationId: CONVERSATION,
    PortalId: 92,
    BookingSource: 1,
    ClientIP: '127.0.0.1',
    AnonymousID: '',
    PersonGuid: '',
    ApplicationId: '',
    UID: '',
    tavoBaseUrl: `${STAGING}/tavo`,
    searchKey: '8e2b5f17-40dc-4a93-bb6e-f1c97d03a584',
  },
};
