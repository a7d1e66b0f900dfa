import type { ContractFlight } from '../../store/types';

const visaTemplates = { SA: 'NewTransitVisaMessageForSA', SN: 'NewTransitVisaMessageForSN' } as const;

/** What stands before and after the link to the visa service; nothing where no visa is asked for. */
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

/** The alert's places and airline in a sentence. A text that does not name enough of them stands as it is. */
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
