import type { GroupTexts } from '../texts';

export const travellerFormTexts: GroupTexts<'TravelerResources'> = {
  TravelerDetails: 'Renseignements sur les voyageurs',
  ContactDetails: 'Coordonnées',
  Traveler: 'Voyageur',
  Years: 'ans',
  Cancel: 'Annuler',
  FasterCheckout: 'Ouvrez une session pour réserver plus vite',
  MatchPassportNameMsg:
    'Les noms doivent correspondre au passeport ou à la pièce d’identité avec photo présentée à l’aéroport.',
  FirstName: 'Prénom*',
  MiddleName: 'Deuxième prénom',
  LastName: 'Nom de famille*',
  DOB: 'Date de naissance',
  Month: 'Mois*',
  Day: 'Jour*',
  Year: 'Année*',
  Gender: 'Sexe',
  Male: 'Homme',
  Female: 'Femme',
  EmailAddress: 'Adresse courriel*',
  SendTravelDeals: 'M’envoyer des offres de voyage et des alertes de prix',
  UMNRCheck: 'Les voyageurs de moins de 18 ans ont besoin de l’accord d’un parent ou d’un tuteur.',

  Adult: 'Adulte',
  SeniorHeader: 'Aîné (65 ans et plus)',
  ChildHeader: 'Enfant',
  SeatInfantHeader: 'Bébé avec siège (moins de 2 ans)',
  LapInfantHeader: 'Bébé sur les genoux (moins de 2 ans)',
  SelectSavedTravelers: 'Choisir un voyageur enregistré',
  SavedTraveler: 'Voyageurs enregistrés',

  PassportHeader: 'Passeport',
  PassportNumber: 'Numéro de passeport*',
  IssueDate: 'Date de délivrance',
  ExpiryDate: 'Date d’expiration',
  IssuingCountry: 'Pays de délivrance*',
  SelectIssuer: 'Choisir',

  mSherpaBannerHeaderS1: 'Vous partez à l’étranger?',
  SherpaBannerHeaderS2: 'Vérifiez les visas et les documents nécessaires',
  SherpaBannerHeaderS5: 'avant de partir.',
  Requirements: 'Exigences de voyage',
  RequirementsFailed:
    'Les exigences de voyage ne peuvent pas être affichées en ce moment. Renseignez-vous à l’ambassade du pays où vous allez.',
  RequirementsFlight: 'Vol',

  FrequentFlyerOptionalRequests: 'Grands voyageurs et demandes facultatives',
  FrequentFlyer: 'Numéro de grand voyageur',
  MealPreference: 'Repas',
  SelectMeal: 'Choisir un repas',
  SpecialServices: 'Services spéciaux',
  SelectSpecialServices: 'Choisir un service spécial',
  redressnumber: 'Numéro de recours (redress)',
  ktnumber: 'Numéro de voyageur connu',
  TSARedress: 'Numéro de recours TSA',
  issuecountry: 'Pays de délivrance*',
  SelectCountry: 'Choisir un pays',
  redresscopy:
    'Le département américain de la Sécurité intérieure donne un numéro de recours aux voyageurs que l’on confond avec une personne surveillée.',
  ktncopy:
    'Le numéro de voyageur connu vient avec TSA PreCheck, Global Entry, NEXUS ou SENTRI et peut raccourcir le contrôle de sécurité.',

  RequiredfirstName: 'Entrez le prénom',
  RequiredlastName: 'Entrez le nom de famille',
  InvalidfirstName: 'Entrez un prénom valide',
  InvalidmiddleName: 'Entrez un deuxième prénom valide',
  InvalidlastName: 'Entrez un nom de famille valide',
  InvalidCharMsg: 'Utilisez seulement les lettres de A à Z.',
  InvalidLastNameCharMsg: 'Le nom de famille doit avoir au moins 2 lettres.',
  RequireddateOfBirth: 'Entrez la date de naissance',
  InvaliddateOfBirth: 'Entrez une date de naissance valide',
  InvaliddateOfBirthAdult: 'Un adulte doit avoir au moins ##age## ans au début du voyage',
  InvaliddateOfBirthSenior: 'Un aîné doit avoir 65 ans ou plus',
  InvaliddateOfBirthKid: 'Ce voyageur doit avoir de 12 à 15 ans pendant tout le voyage',
  InvaliddateOfBirthChild: 'Un enfant doit avoir de 2 à 11 ans pendant tout le voyage',
  InvaliddateOfBirthInfant: 'Un bébé doit avoir l’âge requis pendant tout le voyage',
  UnderYearsOld: '(moins de ##age## ans)',
  SearchAgainAs: 'Si cette date est exacte, refaites la recherche en comptant ce voyageur comme : ##kind##.',
  BookEachWay: 'Si cette date est exacte, réservez chaque vol séparément ou appelez-nous.',
  InvaliddobFormat: 'Entrez la date de naissance sous la forme MM/DD/YYYY',
  Requiredgender: 'Confirmez le sexe',
  Requiredemail: 'Entrez l’adresse courriel',
  Invalidemail: 'Entrez une adresse courriel valide',
  RequiredpassportNumber: 'Entrez le numéro de passeport',
  RequiredissueCountry: 'Choisissez le pays qui a délivré le passeport',
  IssuingCountryValidation: 'Choisissez le pays de délivrance',
  InvalidissuedateFormat: 'Entrez une date de délivrance valide',
  RequiredissueDate: 'La date de délivrance ne peut pas être dans l’avenir',
  InvalidissueDate: 'Le passeport du voyageur ##order# ne peut pas être délivré avant sa naissance',
  InvalidexpirydateFormat: 'Entrez une date d’expiration valide',
  RequiredexpiryDate: 'Le passeport doit être valide pendant tout le voyage',

  DuplicateMessage: 'Deux voyageurs portent le même nom. Vérifiez les noms et changez l’un d’eux.',
  AdultMessage:
    'Un voyageur inscrit comme adulte est trop jeune. Vérifiez la date de naissance ou refaites la recherche avec un enfant.',
  UmnrUnder18Msg:
    'Les voyageurs de moins de 18 ans ne peuvent pas réserver en ligne sans adulte. Ajoutez un adulte ou appelez-nous pour réserver.',
  UMNRPopupMessage:
    'Mineurs non accompagnés<br/><br/>Cette compagnie ne prend pas ces voyageurs sans adulte.<br/><br/>Ajoutez un adulte ou un aîné au voyage, ou appelez-nous : nous leur trouverons un vol.',
  UMNRPopupMessage_AU:
    'Mineurs non accompagnés<br/><br/>Cette compagnie ne prend pas ces voyageurs sans adulte.<br/><br/>Ajoutez un adulte ou un aîné au voyage, ou appelez-nous : nos agents en Australie leur trouveront un vol.',
  UMNRPopupMessage_IN:
    'Mineurs non accompagnés<br/><br/>Cette compagnie ne prend pas ces voyageurs sans adulte.<br/><br/>Ajoutez un adulte ou un aîné au voyage, ou appelez-nous : nos agents en Inde leur trouveront un vol.',
};

export const passengerStepTexts: GroupTexts<'PaymentResources'> = {
  TravelAdvisory: 'Avis aux voyageurs',
  ChinesePassportHoldersAdv:
    'Les titulaires d’un passeport de la Chine continentale ont besoin d’un permis d’entrée pour Taïwan et devront peut-être passer par un pays tiers.',
  MainlandChinaPassport:
    'Les titulaires d’un passeport de la Chine continentale qui changent d’avion à Hong Kong :',
  passengersMustPossess: 'doivent avoir un permis valide pour Hong Kong, ou',
  alternativelyPassengersMust:
    'doivent avoir un billet confirmé pour un pays tiers et le visa que celui-ci exige.',
  OptionalField: 'Ce champ est facultatif.',
  DHSMsg:
    'Le département américain de la Sécurité intérieure donne un numéro de recours aux voyageurs que l’on confond avec une personne surveillée.',
  SpecialRequestDisclaimer:
    'Les compagnies décident des demandes spéciales. <b>Les demandes spéciales ne sont pas garanties.</b> Confirmez-les auprès de la compagnie.',
  UnaccompaniedMinor: 'Mineurs non accompagnés',
  UnderEighteenRestrictionMsg:
    'Tous les voyageurs ont moins de 18 ans. Certaines compagnies demandent un formulaire signé par un parent ou ne prennent pas de mineurs seuls. Pour en être sûr, appelez-nous au',
  Continue: 'Continuer',
  ChangeBirthDate: 'Changer la date de naissance',
  EditNames: 'Modifier',
  ConfirmText1: 'Confirmez que le',
  FirstName: 'prénom',
  MiddleName: 'le deuxième prénom',
  LastName: 'le nom de famille',
  TravelerAccurateText: 'de chaque voyageur figurent ainsi sur le passeport ou la pièce d’identité',
  NameChangeNotPermittedText: 'Les noms ne peuvent plus être changés après la réservation',
  CubaTravel: 'Voyage à Cuba',
  IText: 'Je',
  CubaConfirmationText: 'certifie que tous les voyageurs de cette réservation vont à Cuba pour cette raison',
  MoreInfoText: 'Plus de renseignements',
  SelectTraveler: 'Choisir un voyageur',
  EnterNameHere: 'Entrer un nom',
  Done: 'Terminé',
};

export const minorTexts: GroupTexts<'ListingResources'> = {
  MinorBooking: 'Ce vol ne peut pas être réservé en ligne sans adulte.',
  RestrictionsForBooking:
    'Les compagnies ont leurs propres règles pour les enfants et les adolescents qui voyagent seuls.',
  CallNow: 'Appelez-nous pour réserver',
};
