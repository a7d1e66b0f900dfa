import type { ContractFlight } from '../../store/types';

const visaTemplates = { SA: 'NewTransitVisaMessageForSA', SN: 'NewTransitVisaMessageForSN' } as const;

/** Returns the texts before and after the link to the visa service, or undefined if no visa is needed. */
export function getTransitVisaMessage({
  VisaType,
  RegionName,
}: ContractFlight): [string, string] | undefined {
  if (!VisaType || !RegionName) return undefined;
  const key = visaTemplates[VisaType as keyof typeof visaTemplates] ?? 'NewTransitVisaMessage';
  const text = globalThis.iLn.ListingResources[key]?.replace('#region#', () => RegionName);
  const [before = '', after] = text?.split('##') ?? [];
  return after === undefined ? undefined : [before, after];
}

const PLACES = ['##depart1##', '##depart2##', '##arrival##', '##airline##'];

/**
 * Inserts the alert's places and airline into the template. An alert that does not name enough of them replaces the
 * template. Removes all tags.
 */
export function getBaggageAlertMsg(alertText = '', template: string): string {
  const pieces = alertText.split('#');
  const message =
    pieces.length < 3
      ? alertText
      : PLACES.reduce((text, place, index) => {
          const piece = pieces[index];
          return text.replace(place, () => (piece === undefined ? '' : ` ${piece}`));
        }, template);
  return message.replace(/<[^>]*>/g, '');
}
