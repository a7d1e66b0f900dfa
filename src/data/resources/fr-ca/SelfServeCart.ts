import { writtenNote as note } from '../writtenNotes';

export const selfServeCart = {
  CartTitle: 'Votre panier',
  CartCheckout: 'Payer',
  InclusiveAllTaxes: 'Taxes et frais compris',
  CartBreakupSeatsTitle: 'Sièges',
  CartBreakupBaggageTitle: 'Bagages',
  CartBreakupAddonsTitle: 'Extras',
  CartTripAddExtrasTitle: 'Extras de voyage',
  ShowCartDetails: 'Afficher le contenu de votre panier',
  HideCartDetails: 'Masquer le contenu de votre panier',
  RemoveFromCart: 'Retirer',
  Baggages: 'Bagages',

  PaymentConfirmation: 'Vérifier et payer',
  ReceiptSubTotal: 'Prix',
  TotalPrice: 'Prix total',
  ReceiptTotalCharge: 'Débité de votre carte',
  InclusiveTaxesDisclaimer: note('Tous les prix comprennent les taxes et les frais.'),
  PaymentDisclaimer: note(
    'Votre carte est débitée dans la devise de votre réservation. Le montant dans l’autre devise est indicatif, et votre banque peut appliquer un autre taux.',
  ),
  PaymentOptionHeader: 'Comment voulez-vous payer ?',
  PaymentTitleDetails: JSON.stringify({ savedCard: 'Carte enregistrée', newCard: 'Nouvelle carte' }),
  ConfirmAndPay: 'Confirmer et payer',
  NoPrice: 'Sans prix',
  PricesMissingTitle: "Certains prix n'ont pas pu être chargés",
  PricesMissingText: "Réessayez, ou retirez de votre panier ce qui n'a pas de prix.",
  BagPriceMissingText:
    "La compagnie aérienne n'affiche pas encore les bagages que vous avez déjà achetés et ne peut donc pas vous en vendre d'autres. Retirez de votre panier les bagages sans prix. Vous pourrez les ajouter de nouveau dans 3 jours au plus tard.",
  RateMissingText:
    'Le taux de change manque : nous ne savons pas ce qui serait porté à votre carte. Réessayez.',
  ConfirmationPrompt: 'Votre carte',
  ConfirmationPromptCharged: 'sera débitée de',

  PurchaseRefusedAbout: 'Il s’agit de : %s. Ce qui n’est pas dans votre réservation n’a pas été facturé.',
  PurchaseRefusedCard: 'Si votre carte a été refusée, payez avec une autre.',
  AddOnsRequestSuccessFeedback: 'Vos extras sont réservés.',
  AddOnsRequestFailedFeedback:
    'Les extras qui restent dans votre panier n’ont pas été réservés. Veuillez réessayer.',
  BaggageRequestSuccessFeedback: 'Vos bagages sont réservés.',
  BaggageRequestFailedFeedback:
    'Nous n’avons pas pu confirmer vos bagages. S’ils ne figurent pas dans votre réservation, ajoutez-les à nouveau.',
  SeatRequestSuccessFeedback: 'Vos sièges sont réservés.',
  SeatRequestFailedFeedback:
    'Nous n’avons pas pu confirmer vos sièges. S’ils ne figurent pas dans votre réservation, choisissez-les à nouveau.',
  TripAddRequestSuccessFeedback: 'Vos extras de voyage sont réservés.',
  TripAddRequestFailedFeedback:
    'Nous n’avons pas pu confirmer vos extras de voyage. S’ils ne figurent pas dans votre réservation, choisissez-les à nouveau.',
  LoungeRequestSuccessFeedback: 'Votre accès au salon est réservé.',
  LoungeRequestFailedFeedback:
    'Nous n’avons pas pu confirmer votre accès au salon. S’il ne figure pas dans votre réservation, choisissez de nouveau votre salon.',
  InsuranceRequestSuccessFeedback: 'Votre séjour à l’hôtel est protégé.',
  InsuranceRequestFailedFeedback:
    'Nous n’avons pas pu confirmer la protection de votre séjour. Si elle ne figure pas dans votre réservation, veuillez réessayer.',
  CarInsuranceRequestSuccessFeedback: 'Votre voiture de location est protégée.',
  CarInsuranceRequestFailedFeedback:
    'Nous n’avons pas pu confirmer la protection de votre voiture de location. Si elle ne figure pas dans votre réservation, veuillez réessayer.',
  AdditionalBaggagePurchaseFailed:
    'Nous n’avons pas pu confirmer vos bagages. S’ils ne figurent pas dans votre réservation, ajoutez-les à nouveau.',
};
