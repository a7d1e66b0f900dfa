import { fieldsOf } from '../../domain/state/tripsSelectors';

const hotels = fieldsOf('HotelReducer');
export const getHotelsSelector = hotels('hotels');
export const getHotelParamsSelector = hotels('hotelParams');
export const getHotelLoaderSelector = hotels('hotelLoader');
export const getHotelErrorSelector = hotels('hotelError');
