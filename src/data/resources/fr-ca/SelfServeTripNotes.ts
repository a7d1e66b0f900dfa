import { writtenNote as note, quotedCurrencyNote } from '../writtenNotes';

export const selfServeTripNotes = {
  TripDetailsNote: note({
    points: [
      'Toutes les heures sont locales à chaque aéroport.',
      "Les horaires peuvent changer. Vérifiez auprès de votre compagnie aérienne avant de partir pour l'aéroport.",
    ],
  }),
  AirlineAndBaggageDisclaimer: note(
    'Chaque compagnie aérienne décide de ce que vous pouvez emporter et du prix. Voyez {{les règles sur les bagages|baggage_policy}} et {{les frais de bagages|baggage_fees}}.',
  ),
  BrevassaReminder: note(
    'Vous avez réservé des billets séparés. Récupérez vos bagages après le premier vol, enregistrez-les de nouveau et prévoyez assez de temps.',
  ),
  ValueDealReminder: note(
    'Cette offre combine des billets séparés. Récupérez vos bagages après le premier vol et enregistrez-vous de nouveau pour le suivant.',
  ),
  LayoverAirportReminder: note(
    "Vous changez d'avion à {{!layover_airport}}. {{!connecting_airline}} vous emmène à {{!that_destination}} depuis {{!connecting_airport}}.",
  ),
  WaitingTimeReminder: note('Vous avez {{!layover_time}} entre vos vols.'),
  HotelResortFeeNote: note(
    'Certains hôtels demandent des frais de villégiature à payer sur place. Pour votre séjour, ils sont de {{=resort_fee}}.',
  ),
  HotelDetailsNote: note(
    "Apportez une pièce d'identité avec photo et une carte de crédit. L'hôtel demande les deux à votre arrivée.",
  ),
  CarRentalDetailsNote: note(
    "Apportez votre permis de conduire et une carte de crédit au nom du conducteur. L'essence, les péages et les extras se paient au comptoir.",
  ),

  Notice: 'Avis',
  FlightBookingTermsConditions: 'Conditions de votre réservation de vol',
  TimeAllowanceAirlineCheckIn: "Quand arriver à l'aéroport",
  NonRefudableDisclaimer: note({
    legend: 'Remboursements :',
    text: "Beaucoup de billets ne sont pas remboursables. Lisez {{les règles du tarif|farerules}} avant de changer ou d'annuler.",
  }),
  ThirdPartyCreditCardDisclaimer: note({
    legend: "Carte d'une autre personne :",
    text: "Si le titulaire de la carte ne voyage pas, nous pouvons lui demander de confirmer le paiement avant d'émettre vos billets.",
  }),
  FeedbackDisclaimer: note({
    legend: 'Votre avis :',
    text: 'Dites-nous ce que vous en pensez : {{=feedback_zentaroca}}.',
  }),
  AdviceToTravellerCaDisclaimer: note({
    points: [
      "Ayez une pièce d'identité valide avec photo, et votre passeport si vous quittez le pays.",
      'Voyez ce que vous pouvez apporter au {{contrôle de sécurité|catsa}}.',
      'Imprimez ou enregistrez votre itinéraire avant de partir.',
    ],
  }),
  PassportVisaDisclaimer: note({
    legend: 'Passeport et visa :',
    text: "Il vous faut les papiers que demande chaque pays de votre trajet, même là où vous ne faites que changer d'avion. {{Voyez ce qu'il vous faut|visa_requirements}}.",
  }),
  AirCarrierDisclaimer: note({
    legend: 'Votre compagnie aérienne :',
    text: 'La compagnie qui assure votre vol en est responsable. Ses propres conditions valent à bord. Voici {{les numéros des compagnies|airline_numbers}}.',
  }),
  TicketPolicyDisclaimer: note({
    legend: 'Billets :',
    text: "Le nom doit être celui de la pièce d'identité. Un billet ne peut pas être cédé à une autre personne, et beaucoup ne sont pas remboursables. Voyez {{les règles du tarif|farerules}}.",
  }),
  TravelDealsDisclaimer: note({
    legend: 'Offres :',
    text: 'Les offres et les rabais étaient valables au moment de votre réservation. Ils ne le sont peut-être plus pour une autre.',
  }),
  BaggageFeesAndRulesDisclaimer: note({
    legend: 'Bagages :',
    text: "Les frais changent d'une compagnie à l'autre. Voyez {{les frais de bagages|baggage_fees}} et {{ce que vous pouvez garder en cabine|tsa_carryon_rules}}.",
  }),
  SeatsDisclaimer: note({
    legend: 'Sièges :',
    text: 'La compagnie peut vous donner un autre siège. Lisez {{comment les sièges sont attribués|seat_assignment}}.',
  }),
  VoluntaryChangesDisclaimer: note({
    legend: 'Changements de votre part :',
    text: "Vous payez la différence de tarif et les frais de la compagnie. {{Nos frais de service|post_ticketing_service_fees}} peuvent s'ajouter.",
  }),
  InvoluntaryChangesDisclaimer: note({
    legend: 'Changements de la compagnie :',
    text: 'Si votre compagnie change ou annule un vol, nous vous dirons quels choix vous avez.',
  }),
  TravelProtectionDisclaimer: note({
    legend: 'Protection de voyage :',
    text: "Si vous avez acheté une protection, voyez {{ce qu'elle couvre|coverage}}.",
  }),
  CancelForAnyReasonDisclaimer: note({
    legend: 'Annulation pour tout motif :',
    text: "Si vous avez acheté cette option, vous pouvez annuler jusqu'au moment indiqué dans votre protection et ravoir la part du tarif qu'elle indique.",
  }),
  PhotoIdDisclaimer: note({
    legend: "Pièce d'identité :",
    text: "Chaque adulte a besoin d'une pièce d'identité valide avec photo. Voyez {{lesquelles sont acceptées|identification}}.",
  }),
  DomesticFlightsDisclaimer: note({
    legend: 'Vols intérieurs :',
    text: 'Arrivez au moins 2 heures avant le départ.',
  }),
  InternationalFlightsDisclaimer: note({
    legend: 'Vols internationaux :',
    text: 'Arrivez au moins 3 heures avant le départ.',
  }),
  TicketCounterNote: note({
    legend: 'Comptoir :',
    text: 'Les comptoirs ferment avant le départ, souvent une heure avant. Votre compagnie peut vous dire quand.',
  }),
  OnlineCheckInDisclaimer: note({
    legend: 'Enregistrement en ligne :',
    text: 'La plupart des compagnies vous laissent {{vous enregistrer en ligne|airport_check_in}} dès 24 heures avant le départ.',
  }),
  FareChangesDisclaimer: note({
    legend: 'Tarifs :',
    text: "Un tarif n'est garanti qu'une fois vos billets émis.",
  }),
  UpToMinuteFlightDetailsDisclaimer: note({
    legend: 'Horaires à jour :',
    text: 'Demandez-les à votre compagnie avant de partir. Voici {{les numéros des compagnies|airline_numbers}}.',
  }),
  FAQDisclaimer: note({
    legend: 'Questions :',
    text: "Trouvez des réponses dans {{nos pages d'aide|faq}}.",
  }),
  TermsAndConditionDisclaimer: note({
    legend: 'Conditions :',
    text: 'Votre réservation suit {{nos conditions générales|terms_and_conditions}}.',
  }),
  EuropeanTravelDisclaimer: note({
    legend: "Vols depuis et vers l'Europe :",
    text: "Si un tel vol est retardé ou annulé, vous avez peut-être droit à de l'aide ou à une somme d'argent. Demandez à la compagnie qui l'assure.",
  }),
  AgentsAssistDisclaimer: note({
    legend: "Besoin d'aide?",
    text: 'Nos agents sont là à toute heure. Ouvrez le clavardage depuis votre voyage.',
  }),

  HotelBookingTermsConditions: "Conditions de votre réservation d'hôtel",
  HotelCancellationPolicy: 'Changements et annulation',
  HotelGeneralDisclaimer: note({
    points: [
      "La personne qui s'enregistre doit avoir l'âge demandé par l'hôtel, souvent 18 ou 21 ans.",
      'Les souhaits, comme une chambre calme ou un certain lit, sont transmis mais pas garantis.',
      "Les extras comme le stationnement, le minibar et les taxes locales se paient à l'hôtel.",
    ],
  }),
  HotelCancellationPolicyDisclaimer: note({ legend: 'Annulation :', text: '{{=hotel_cancel_policy}}' }),
  CAHotelCancellationPolicyDisclaimer: note({ legend: 'Annulation :', text: '{{=hotel_cancel_policy}}' }),
  HotelPropertyPoliciesDisclaimer: note({
    legend: 'Règles de la maison :',
    text: "Chaque hôtel a ses règles pour les animaux, le tabac, les lits d'appoint et les arrivées tardives. Appelez d'avance si vous arrivez tard.",
  }),
  HotelChangePoliciesDisclaimer: note({
    legend: 'Changements :',
    text: "Pour changer les dates ou les voyageurs, parlez-nous d'abord : {{=customer_service_no}}, ou {{=outside_us_customer_service_no}} de l'étranger.",
  }),
  CreditCardMultipleBillingDisclaimer: note({
    legend: 'Votre relevé de carte :',
    text: 'Le séjour peut paraître en plusieurs montants. Ensemble, ils font le total de votre reçu.',
  }),

  CarBookingTermsConditions: 'Conditions de votre location de voiture',
  CarAdditionalChargesDisclaimer: note({
    legend: 'Frais supplémentaires :',
    text: "Les sièges d'enfant, le GPS, les péages et les conducteurs supplémentaires se paient au comptoir.",
  }),
  CarGeneralDisclaimer: note({
    legend: 'Votre voiture :',
    text: 'Vous réservez une catégorie de voiture. Le modèle peut être différent de la photo.',
  }),
  TaxesAirportFeesDisclaimer: note({
    legend: "Taxes et frais d'aéroport :",
    text: "Ils sont estimés au moment de la réservation. L'agence de location calcule le montant final.",
  }),
  IdentificationLicenseInfoDisclaimer: note({
    legend: 'Permis de conduire :',
    text: 'Chaque conducteur montre un permis valide pour toute la location.',
  }),
  RefuelingPolicyDisclaimer: note({
    legend: 'Essence :',
    text: "Rendez la voiture avec autant d'essence qu'au départ, ou payez le plein.",
  }),
  AgeRestrictionDisclaimer: note({
    legend: 'Âge :',
    text: 'Les conducteurs de moins de 25 ans peuvent payer plus, et certaines voitures ne leur sont pas offertes.',
  }),
  AdditionalDriverDisclaimer: note({
    legend: 'Autres conducteurs :',
    text: 'Chaque personne qui conduit doit être inscrite au comptoir. Il peut y avoir des frais.',
  }),
  CrossBorderDisclaimer: note({
    legend: 'Passer une frontière :',
    text: "Demandez à l'agence de location avant d'emmener la voiture dans un autre État ou pays.",
  }),
  PickupDropoffOutsideHrsDisclaimer: note({
    legend: "En dehors des heures d'ouverture :",
    text: "Le comptoir peut être fermé ou demander des frais. Appelez d'avance.",
  }),
  OneWayRentalDisclaimer: note({
    legend: 'Aller simple :',
    text: 'Laisser la voiture ailleurs peut coûter plus cher.',
  }),
  CarFormOfPaymentDisclaimer: note({
    legend: 'Paiement au comptoir :',
    text: 'Il vous faut une carte de crédit au nom du conducteur pour le dépôt.',
  }),
  IdentificationLicenseDisclaimer: note({
    legend: 'Papiers :',
    text: "À l'étranger, il vous faut peut-être un permis international en plus de votre permis.",
  }),
  CarInsuranceDisclaimer: note({
    legend: 'Assurance :',
    text: "Vérifiez ce que couvre votre propre assurance ou votre carte avant d'en acheter au comptoir.",
  }),
  DriverAgeOfRenterDisclaimer: note({
    legend: 'Qui loue :',
    text: "La personne qui réserve doit avoir l'âge de louer une voiture au lieu de prise en charge.",
  }),
  DriverAgeOfDriverDisclaimer: note({
    legend: 'Qui conduit :',
    text: "L'âge minimal et l'âge maximal changent selon le pays et l'agence.",
  }),
  RoadsideAssistanceDisclaimer: note({
    legend: 'Panne :',
    text: "Appelez le numéro inscrit dans les papiers de location. L'aide que vous commandez vous-même ne sera peut-être pas remboursée.",
  }),
  CarRateBasis: note({
    legend: 'Jours de location :',
    text: 'Un jour compte 24 heures à partir de la prise en charge. Un retour en retard peut coûter un jour de plus.',
  }),
  CustomerSupportDisclaimer: note({
    legend: 'Questions :',
    text: "Trouvez des réponses dans {{nos pages d'aide|faq}}.",
  }),
  TaxesAndSurchargesDisclaimer: note({
    text: "Ce montant comprend ce que demandent l'État et le lieu de location :",
    points: [
      'Taxes de vente et de tourisme',
      "Frais d'aéroport et d'installations",
      "Frais d'immatriculation et d'environnement",
    ],
  }),

  ReceiptDisclaimer: note({
    points: [
      'Tous les montants sont en {{=booking_currency}}.',
      'Votre relevé de carte peut montrer plusieurs montants. Ensemble, ils font {{charged_total}}.',
      "Les bagages, les sièges et les repas achetés auprès de la compagnie n'y sont pas compris. Voyez {{les frais de bagages|baggage_fees}}.",
    ],
  }),
  HotelReceiptDisclaimer: note({
    points: [
      'Tous les montants sont en {{=booking_currency}}.',
      "Ce que vous payez à l'hôtel, comme le stationnement ou les taxes locales, n'est pas compris dans ce total.",
    ],
  }),
  CarRentalReceiptDisclaimer: note({
    points: [
      'Tous les montants sont en {{=booking_currency}}.',
      "Ce que vous payez au comptoir n'est pas compris dans ce total.",
    ],
  }),
  PackageReceiptDisclaimer: note({
    points: [
      'Tous les montants sont en {{=booking_currency}}.',
      'Ce total comprend toutes les parties de votre forfait.',
      "Ce que vous payez à l'hôtel ou au comptoir de location n'y est pas compris.",
    ],
  }),
  QuotedCurrencyDisclaimer: quotedCurrencyNote(
    'Les montants sont en {{display_currency}}, au taux de votre réservation : 1 {{default_currency}} = {{display_currency_ratio}} {{display_currency}}.',
    'Vous avez réservé en {{display_currency}} et payé {{charged_total}}. Les montants ci-dessus sont convertis pour vous.',
  ),
  RefundDisclaimer: note({
    points: [
      "Votre banque peut prendre jusqu'à 10 jours ouvrables pour afficher un remboursement.",
      'Les frais de la compagnie et nos frais de service peuvent être déduits.',
    ],
  }),
};
