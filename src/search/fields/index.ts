export { SearchInputView } from './SearchInputView';
export {
  DateTitle,
  LocationTitle,
  TimeTitle,
  TravelerPlaceHolder,
  TravelerPlaceHolderFlight,
} from './titles';
export { ValidationErrors } from './ValidationErrors';
