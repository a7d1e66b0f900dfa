export const travellerFormTexts = {
  TravelerDetails: 'Traveler Details',
  ContactDetails: 'Contact Details',
  Traveler: 'Traveler',
  Years: 'years',
  Cancel: 'Cancel',
  FasterCheckout: 'Sign in for a faster checkout',
  MatchPassportNameMsg:
    'Names must match the passport or government-issued photo ID that is used at the airport.',
  FirstName: 'First name*',
  MiddleName: 'Middle name',
  LastName: 'Last name*',
  DOB: 'Date of birth',
  Month: 'Month*',
  Day: 'Day*',
  Year: 'Year*',
  Gender: 'Gender',
  Male: 'Male',
  Female: 'Female',
  EmailAddress: 'Email address*',
  SendTravelDeals: 'Send me travel deals and fare alerts',
  UMNRCheck: 'Travelers under 18 need the consent of a parent or guardian.',

  // Headings of the sections
  Adult: 'Adult',
  SeniorHeader: 'Senior (65+ years)',
  ChildHeader: 'Child',
  SeatInfantHeader: 'Infant on seat (under 2 years)',
  LapInfantHeader: 'Infant on lap (under 2 years)',
  SelectSavedTravelers: 'Select saved traveler',
  SavedTraveler: 'Saved travelers',

  PassportHeader: 'Passport information',
  PassportNumber: 'Passport number*',
  IssueDate: 'Issue date',
  ExpiryDate: 'Expiration date',
  IssuingCountry: 'Issuing country*',

  SelectIssuer: 'Select',

  // Travel documents
  mSherpaBannerHeaderS1: 'Traveling abroad?',
  SherpaBannerHeaderS2: 'Check which visas and papers you need',
  SherpaBannerHeaderS5: 'before you go.',
  Requirements: 'Travel requirements',
  RequirementsFailed:
    'The travel requirements cannot be shown right now. Please ask the embassy of the country that you travel to.',
  RequirementsFlight: 'Flight',

  FrequentFlyerOptionalRequests: 'Frequent flyer & optional requests',
  FrequentFlyer: 'Frequent flyer number',
  MealPreference: 'Meal preference',
  SelectMeal: 'Select Meal',
  SpecialServices: 'Special services',
  SelectSpecialServices: 'Select special services',
  redressnumber: 'Redress number',
  ktnumber: 'Known traveler number',
  TSARedress: 'TSA redress number',
  issuecountry: 'Issuing country*',
  SelectCountry: 'Select Country',
  redresscopy:
    'A redress number is given by the Department of Homeland Security to travelers who are mistaken for somebody on a watch list.',
  ktncopy:
    'A known traveler number comes with TSA PreCheck, Global Entry, NEXUS or SENTRI and can shorten the way through security.',

  // Errors in a single field
  RequiredfirstName: 'Please enter the first name',
  RequiredlastName: 'Please enter the last name',
  InvalidfirstName: 'Please enter a valid first name',
  InvalidmiddleName: 'Please enter a valid middle name',
  InvalidlastName: 'Please enter a valid last name',
  InvalidCharMsg: 'Please use the letters A to Z only.',
  InvalidLastNameCharMsg: 'The last name needs at least 2 letters.',
  RequireddateOfBirth: 'Please enter the date of birth',
  InvaliddateOfBirth: 'Please enter a valid date of birth',
  InvaliddateOfBirthAdult: 'An adult must be ##age## or older when the trip begins',
  InvaliddateOfBirthSenior: 'A senior traveler must be 65 years or older',
  InvaliddateOfBirthKid: 'This traveler must be between 12 and 15 years old for the whole trip',
  InvaliddateOfBirthChild: 'A child must be between 2 and 11 years old for the whole trip',
  InvaliddateOfBirthInfant: 'An infant must be of the right age for the whole trip',
  UnderYearsOld: '(under ##age## years old)',
  SearchAgainAs: 'If this date is right, please search again and count this traveler as: ##kind##.',
  BookEachWay: 'If this date is right, please book each flight by itself, or call us.',
  InvaliddobFormat: 'Please enter the date of birth as MM/DD/YYYY',
  Requiredgender: 'Please confirm the gender',
  Requiredemail: 'Please enter the email address',
  Invalidemail: 'Please enter a valid email address',
  RequiredpassportNumber: 'Please enter the passport number',
  RequiredissueCountry: 'Please select the country that issued the passport',
  IssuingCountryValidation: 'Please select the issuing country',
  InvalidissuedateFormat: 'Please enter the issue date as MM/DD/YYYY',
  RequiredissueDate: 'The issue date cannot be in the future',
  InvalidissueDate: 'The passport of traveler ##order# cannot be issued before the date of birth',
  InvalidexpirydateFormat: 'Please enter the expiration date as MM/DD/YYYY',
  RequiredexpiryDate: 'The passport must be valid for the whole trip',

  // Errors that concern several travellers
  DuplicateMessage: 'Two travelers have the same name. Please check the names and change one of them.',
  AdultMessage:
    'A traveler who flies as an adult is too young for it. Please check the date of birth, or search again with a child.',
  UmnrUnder18Msg:
    'Travelers under 18 cannot be booked online without an adult. Please add an adult, or call us to book.',
  UMNRPopupMessage:
    'Unaccompanied minors<br/><br/>This airline does not take these travelers without an adult.<br/><br/>Please add an adult or senior to the trip, or call us and we will find a flight for them.',
  UMNRPopupMessage_AU:
    'Unaccompanied minors<br/><br/>This airline does not take these travelers without an adult.<br/><br/>Please add an adult or senior to the trip, or call us: our agents in Australia will find a flight for them.',
  UMNRPopupMessage_IN:
    'Unaccompanied minors<br/><br/>This airline does not take these travelers without an adult.<br/><br/>Please add an adult or senior to the trip, or call us: our agents in India will find a flight for them.',
};

/** Texts of the passenger step about the trip as a whole. Part of `PaymentResources`. */
export const passengerStepTexts = {
  TravelAdvisory: 'Travel advisory',
  ChinesePassportHoldersAdv:
    'Holders of a mainland Chinese passport need an entry permit for Taiwan and may have to travel by way of a third country.',
  MainlandChinaPassport: 'Holders of a mainland Chinese passport who change planes in Hong Kong:',
  passengersMustPossess: 'must have a valid permit for Hong Kong, or',
  alternativelyPassengersMust:
    'must have a confirmed ticket to a third country and the visa that it asks for.',
  OptionalField: 'This field is optional.',
  DHSMsg:
    'A redress number is given by the Department of Homeland Security to travelers who are mistaken for somebody on a watch list.',
  SpecialRequestDisclaimer:
    'Airlines decide on special requests. <b>Special requests are not guaranteed.</b> Please confirm them with the airline.',
  UnaccompaniedMinor: 'Unaccompanied minors',
  UnderEighteenRestrictionMsg:
    'All travelers are under 18. Some airlines ask for a form signed by a parent, or do not take minors alone. To make sure, call us at',
  Continue: 'Continue',
  ChangeBirthDate: 'Change date of birth',
  EditNames: 'Edit',
  ConfirmText1: 'Please confirm that the',
  FirstName: 'first name',
  MiddleName: 'middle name',
  LastName: 'last name',
  TravelerAccurateText: 'of every traveler are exactly as in the passport or photo ID',
  NameChangeNotPermittedText: 'Names cannot be changed after the booking',
  CubaTravel: 'Travel to Cuba',
  IText: 'I',
  CubaConfirmationText: 'certify that all travelers of this booking go to Cuba for this reason',
  MoreInfoText: 'More information',
  SelectTraveler: 'Select traveler',
  EnterNameHere: 'Enter a name',
  Done: 'Done',
};

/** Texts about minors who travel alone. Part of `ListingResources`. */
export const minorTexts = {
  MinorBooking: 'This flight cannot be booked online without an adult.',
  RestrictionsForBooking: 'Airlines have rules of their own for children and teenagers who travel alone.',
  CallNow: 'Call us to book',
};
