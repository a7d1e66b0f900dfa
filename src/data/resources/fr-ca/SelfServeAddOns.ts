import { bundleDetails, subHeaders } from '../addOnTables';
import { writtenNote as note } from '../writtenNotes';

const underTitle = subHeaders({
  10: ['Les plans changent.', ' Protégez ce que vous avez payé.'],
  15: ['Une meilleure couverture', ' que celle du régime de base.'],
  45: ['Un changement à faire?', ' Évitez nos frais de service.'],
  70: ['Évitez la file', " à l'aéroport."],
  220: ['Nous suivons vos bagages', " jusqu'à ce qu'ils vous reviennent."],
});

export const selfServeAddOns = {
  AddNow: 'Ajouter',
  Remove: 'Retirer',
  Unavailable: 'Non offert',
  KnowMore: 'En savoir plus',
  LearnMore: 'En savoir plus',
  AncillaryCardShowMore: 'Voir plus',
  AncillaryCardHide: 'Voir moins',
  Purchased: 'Vos',
  FallbackForNoAncillaries: "Il n'y a pas d'extras pour ce voyage.",
  PurchasedTravelProtectionTitle: 'Votre protection de voyage',
  RecommendedTravelProtectionTitle: 'Protégez-vous encore mieux',
  AncillaryListSubHeaderPoints: underTitle,
  ServiceCardListSubHeaderPoints: underTitle,
  ShowMoreModalSubHeaderPoints: underTitle,
  BundleTypeFlexibleTicket: 'Billet flexible avec suivi de vol',
  BundleDetails: bundleDetails({
    lumivopack: {
      points: [
        'Modifiez ou annulez dans les 24 heures suivant la réservation sans nos frais de service.',
        'Nous suivons vos vols et vous avisons dès que quelque chose change.',
        'Obtenez {{flightDiscountAmount}} de rabais sur votre prochain vol.',
      ],
    },
    lumivopluspack: {
      points: [
        "Nous vous enregistrons et préparons vos cartes d'embarquement.",
        'Nous suivons vos vols et vous avisons dès que quelque chose change.',
        'Obtenez {{flightDiscount}} de rabais sur votre prochain vol.',
      ],
    },
    brastowpack: {
      points: [
        "Recevez jusqu'à {{baggageReimbursementAmount}} pour chaque bagage resté introuvable.",
        'Des questions sur un bagage? Écrivez à {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    brastowpluspack: {
      points: [
        "Recevez jusqu'à {{baggageReimbursementAmount}} pour chaque bagage resté introuvable.",
        'Modifiez votre réservation {{sans nos frais de service|no_additional_agency_fees}}.',
        'Des questions sur un bagage? Écrivez à {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    brastowpropack: {
      points: [
        "Recevez jusqu'à {{baggageReimbursementAmount}} pour chaque bagage resté introuvable.",
        'Changez la date de votre vol {{sans nos frais de service|no_additional_agency_fees}}.',
        'Des questions sur un bagage? Écrivez à {{info_blueribbonbags|info_blueribbonbags}}.',
      ],
    },
    flexibleticket: {
      points: [
        'Changez la date de votre vol {{sans nos frais de service|no_additional_agency_fees}}.',
        'Nous suivons vos vols et vous avisons dès que quelque chose change.',
      ],
    },
    flexibleticketWithoutOndrevo: {
      points: ["Des changements sont possibles jusqu'à 24 heures avant le départ."],
      description: 'Vos plans peuvent changer, et votre vol <b>change avec eux</b>.',
    },
    supportpremium: {
      points: [
        'Parlez en priorité à nos experts, de jour comme de nuit.',
        'Recevez des nouvelles de votre voyage par message texte.',
      ],
    },
    supportplatinum: {
      points: [
        'Parlez à votre propre expert, de jour comme de nuit.',
        'Recevez des nouvelles de votre voyage par message texte.',
        'Modifiez ou annulez sans nos frais de service.',
      ],
    },
  }),
  FlexibleTicketDisclaimer: note(
    "La différence de tarif de la compagnie s'applique quand vous modifiez votre vol.",
  ),
  LumivoPackDisclaimer: note("Le rabais s'applique à une réservation faite dans l'année."),
  AddBundleAndSave: 'Ajoutez-les tous et économisez',
  ClaimNow: 'Faire une réclamation',
  TripAddDisclaimer: note(
    'En ajoutant cet extra, vous acceptez ses {{conditions générales|trip_add_terms_and_conditions}}.',
  ),
};
