import { Platform } from 'react-native';
import { ApplicationType } from '../../../common/tables/applicationTypes';

// Names by which requests identify the Trips app. Each service expects its own.
export const Source = 'self_serve';
export const SourceIOS = 'self_serve_ios';
export const SourceAndroid = 'self_serve_android';
export const SourceTripsIOS = 'self_serve_trips_ios';
export const SourceTripsAndroid = 'self_serve_trips_android';
export const XClientID = 'selfserve';
export const ChatbotApplicationId = 150;
export const ApplicationId =
  Platform.OS === 'android' ? ApplicationType.AndroidApp : ApplicationType.IPhoneApp;
