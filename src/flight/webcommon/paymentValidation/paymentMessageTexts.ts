/**
 * Holds the English texts for the card, billing and traveller checks, grouped by the kind of
 * check. Many contain bold markup, so a value from outside must be escaped before it is put in.
 * Words between hash signs, such as #name# or #years#, and the ### in supportedCardType are
 * placeholders that have to be replaced before the text is shown. In "##order#" only the second
 * hash belongs to the placeholder, so traveller 2 appears as "#2". The keys FirstName and LastName
 * equal the field names, because the name check looks up the label by the field it was given.
 */
export const paymentMessageTexts = {
  cardValidation: {
    valReqCardNumber: 'Please provide valid <b>card number</b>.',
    valCardNumber: 'Please provide <b>credit or debit card number</b>',
    valDifferentCardNumber: 'Please specify different card numbers.',
    valReqCardAcceptance: 'We do not accept this card type.',
    valReqCardHolderName: "Please provide <b>card holder's name</b>.",
    valMinCardHolderName: "<b>Card holder's name</b> must be at least 5 letters long.",
    valCardHolderFirstLastName: "<b>Card holder's name</b> must contain FIRST name and LAST name.",
    valCVVNumber: 'Please provide valid <b>CVV</b>.',
    valReqCVVNumber: 'Please provide <b>card verification number</b>',
    valCardExpiry: '<b>Expiration date</b> must be equal to or later than #minexpirydate# for this booking.',
    valCardType: 'Please provide your <b>payment method</b>',
    valExpiryMonth: 'Please select <b>card expiration month</b>',
    valExpiryYear: 'Please select <b>card expiration year<b>',
    invalidExpiryMonth: 'please select valid <b>card expiration month</b>',
    valReqSecondCardNumber: 'Please provide valid <b>card number</b> for second card.',
    valSecondCardNumber: 'Please provide <b>credit or debit card number</b> for second card',
    valReqSecondCVVNumber: 'Please provide <b>card verification number</b> for second card',
    valSecondCVVNumber: 'Please provide valid <b>CVV</b> for second card.',
    valReqSecondCardHolderName: "Please provide <b>card holder's name</b> for second card.",
    valMinSecondCardHolderName: "<b>Card holder's name</b> must be at least 5 letters long for second card.",
    valSecondCardHolderFirstLastName:
      "<b>Card holder's name</b> must contain FIRST name and LAST name for second card.",
    valSecondCardExpiry:
      '<b>Expiration date</b> must be equal to or later than #minexpirydate# for this booking for second card.',
    valSecondCardType: 'Please provide your <b>payment method</b> for second card',
    supportedCardType: 'We accept only ### card types for this fare.',
  },
  billingValidation: {
    valReqAddress1: '<b>Billing address</b> should not be blank.',
    valRangeAddress1: '<b>Billing address</b> should be at least 5 characters.',
    valReqCity: '<b>Billing city</b> should not be blank.',
    valRangeCity: '<b>Billing city</b> should be at least 3 characters.',
    valReqZipCode: 'Please provide a valid <b>zip code</b>.',
    valReqEmail: 'Please provide a valid <b>email address</b>.',
    valReqCountry: 'Please select a <b>country</b>.',
    valReqState: 'Please select a <b>state</b>.',
    valBillingPhone: 'Please enter valid <b>billing phone number</b>.',
    ValContactPhone: 'Please enter valid <b>contact phone number</b>.',
    valReqConfirmEmail: 'Please provide a valid <b>email address</b>.',
    valConfirmEmail: '<b>Email</b> Address do not match',
    valCountryCode: 'Please select valid  <b>country Code</b>',
  },
  travelerValidation: {
    FirstName: 'First Name',
    LastName: 'Last Name',
    dateOfBirth: 'Date of Birth',
    title: 'Please Provide <b>Title</b> for traveler ##order#',
    rangeNameVal: 'Please provide valid <b>#name#</b> for traveler ##order#',
    rangeNameValLength: '(containing only alphabets and at least 2 characters long).',
    customNameVal:
      'Please provide valid <b>#name#</b> for traveler ##order# (single letter repeated numerous times).',
    dateOfBirthVal:
      'Please provide valid <b>Date of birth</b> for traveler #paxType# ##order#  , e.g.mm/dd/yyyy, 05/27/1970',
    validChildMaxAge:
      '<b>Age of Child </b>(Traveler ##order# ), on departure date, should be less than #years# years',
    validChildMinAge:
      '<b>Age of Child </b>(Traveler ##order# ), on departure date, should be greater than #years# years',
    validInfantMaxAge:
      '<b>Age of Infant </b>(Traveler ##order# ), on departure date, should be less than #years# years',
    validInfantMinAge:
      '<b>Age of Infant </b>(Traveler ##order# ), on departure date, should be greater than #years# years',
    validSeniorMaxAge:
      '<b>Age of Senior </b>(Traveler ##order# ), on departure date, should be less than #years# years',
    validSeniorMinAge:
      '<b>Age of Senior </b>(Traveler ##order# ), on departure date, should be greater than #years# years',
    validAdultMaxAge:
      '<b> Age of Adult </b>(Traveler ##order# ), on departure date, should be less than #years# years',
    validAdultMinAge:
      '<b>Age of Adult </b>(Traveler ##order# ), on departure date, should be greater than #years# years',
    validDuplicateTravelerName:
      '<b>Duplicate traveler names are not allowed, please provide different initial or middle intial.</b>',
    validAssociateLap: 'Traveler ##order#  must be associated with a adult or senior traveler.',
    validAssociateLapSameTraveler: 'You can not associate more than one lap infant with the same traveler.',
    validReqPassportNumber: 'Please provide <b> Passport number</b> for traveler ##order#.',
    validPassportIssueDate:
      'Please provide valid <b>Passport issuing date</b> for traveler ##order#, should be less than today.',
    ValidIssueDateWithDOB:
      ' <b>Passport Issue Date</b> should not less than for traveler ##order#, date of birth',
    validPassportExpiryDate:
      'Please provide valid <b>Passport expiry date</b> for traveler ##order#, should be greater than return flight date.',
    validReqPassportCountry: 'Please provide <b> Passport issuing country</b> for traveler ##order#.',
    passportIssueDate: 'Issue date',
    passportExpiryDate: 'Expiry date',
    ValidateGender: 'Please select <b>gender</b> for traveler ##order#',
    valReqReasonToTravel: 'Please select <b> reason for your trip to Cuba </b>.',
    valReqCertifiedPerson:
      'Please enter <b>the name of the person certifying the traveler(s) Cuba travel requirements.</b>',
    middleNameAlphabetsOnly: 'Middle Name',
    emptyPrimaryEmail: 'Primary Adult must provide <b>email address</b>',
    primaryEmail: 'Primary provide a valid <b>primary email address</b>',
    valBirthMonth: 'Please select <b>Month of Date Of Birth</b> for traveler ##order#',
    valBirthDay: 'Please provide Valid <b>Day of Date Of Birth</b> for traveler ##order#',
    valBirthYear: 'Please provide Valid <b>Year of Date Of Birth</b> for traveler ##order#',
    valBirthYearFuture:
      'The <b>date of birth</b> that you have entered for traveler ##order# occurs in the future. Please enter a valid date',
    valMiddleAndLastName:
      'The <b>Middle</b> and <b>Last Name</b> entered are the same. If this is right, please continue to book. Otherwise, please correct.',
    validTravelerMessage:
      '<b>At least one traveler should be greater than 18 years or all travelers should be greater than 16 years.</b>',
  },
};
