import type { GroupTexts } from '../texts';

export const CarResources: GroupTexts<'CarResources'> = {
  PICKUP: 'Prise en charge',
  dropOff: 'Retour',
  sameAsPickup: 'Au lieu de prise en charge',
  soldoutMsg: 'Désolés, cette voiture n’est plus disponible',
  add_to_trip: 'Ajouter au voyage',
  remove_from_trip: 'Retirer du voyage',
  not_available: 'Non disponible',
  taxesAndFee: 'Taxes et frais inclus',
  minDriverAge: 'Le conducteur doit avoir au moins 25 ans',
  cancelRefundPolicy: 'Annulation et remboursement',
  CarsNotAvailable: 'Aucune voiture disponible',
  CarNotAdded: 'Cette voiture n’a pas pu être ajoutée. Veuillez réessayer.',
  LoadingCars: 'Recherche de voitures',
  Passengers: 'Voyageurs',
  Bags: 'Bagages',
  CarBannerHeader: 'Ajouter une voiture',
  CarBannerTitle: 'Économisez tout de suite avec le',
  CarBannerTitleTag: 'Prix membre',
  CarBannerContentCarAdded: 'La location de voiture a été ajoutée à votre voyage',
  CarBannerContent:
    '{"startBold":false,"textContent":["Réservez une voiture avec votre vol et ","économisez jusqu’à {{carDiscountPercentage}} %"," sur la location."]}',
  CarBannerButtonSeeCar: 'Voir les voitures',
  CarBannerButtonChangeCar: 'Changer de voiture',
  CarPopupHeaderCarAdded: 'La location de voiture a été ajoutée à votre voyage',
  CarPopupHeaderAdd: 'Ajoutez une voiture : jusqu’à {{carDiscountPercentage}} % de rabais avec le ',
  CarPopupSubHeader:
    'Ces prix tiennent déjà compte du rabais des membres. Réservez la voiture avec ce vol et profitez du tarif réduit !',
};
