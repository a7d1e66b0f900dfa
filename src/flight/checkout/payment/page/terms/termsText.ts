import { CANADIAN_PORTAL } from '../../../../../common/tables/portals';
import type { PaymentTexts } from '../../../paymentTexts';

export type TermsLink = { text: string; address?: string; title: string; isPlain?: boolean };
export type TermsPiece = string | TermsLink;

type Terms = {
  /** Cancellation policy named in the payment data, such as "4HoursCancellation". */
  status: string;
  isMember: boolean;
  fareRules: string;
  texts: PaymentTexts;
};

const upperFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

/** Returns the link to the fees, whose page depends on the cancellation policy. */
function feePage(variant: 'four' | 'twentyFour' | 'general', texts: PaymentTexts): TermsLink {
  const { FlightServiceFeeUrl, PostTicketingFeesUrl } = globalThis.torvikSetting.LinkSettings;
  const { OurFee: text, OurServiceFees, PostTicketingFees } = texts;
  if (variant === 'four') return { text, address: FlightServiceFeeUrl, title: upperFirst(OurServiceFees) };
  const afterTicketing = { address: PostTicketingFeesUrl, title: PostTicketingFees };
  return variant === 'general'
    ? { text: PostTicketingFees, ...afterTicketing }
    : { text, ...afterTicketing, isPlain: true };
}

/** Returns the terms of a fare, worded for its cancellation policy. */
export function renderNonAAtermsAndCondition({ status, isMember, fareRules, texts }: Terms): TermsPiece[] {
  const rules = { text: texts.FareRules, address: fareRules, title: texts.FareRulesPage };
  const within = (hours: string) => texts.TermsContentMsg4.replace('{hours}', () => hours);
  const isCanadian = globalThis.PORTAL_ID === CANADIAN_PORTAL;
  const begin: TermsPiece[] = [`${texts.TermsContentMsg3} (${texts.SEE} `, rules, ')'];
  const finish = (variant: Parameters<typeof feePage>[0]): TermsPiece[] => [
    `${texts.TermsContentMsg5} `,
    feePage(variant, texts),
    `. ${texts.TermsContentMsg6}`,
  ];

  switch (status.replace(/^NudgesPriceAnd/, '')) {
    case '4HoursCancellation': {
      const fee = isMember ? texts.MFree : texts.AFee;
      const window = isCanadian ? '' : `${texts.TicketCancelled} ${fee}, ${within(texts.Four)} `;
      return [...begin, `. ${texts.TermsContentMsg9} ${window}`, ...finish('four')];
    }
    case '24CancellationAndDVLAndKayak': {
      const window = isCanadian ? '' : `${upperFirst(texts.MFree)}, ${within(texts.TwentyFour)} `;
      return [...begin, `. ${window}`, ...finish('twentyFour')];
    }
    default: {
      const isPromised = !['', 'NudgesPrice', 'NudgesPriceAnd'].includes(status);
      const fee = isMember ? texts.Free : texts.AFee;
      const window =
        isPromised && !isCanadian ? `${texts.TicketCancelled} ${fee}, ${within(texts.TwentyFour)} ` : '';
      return [...begin, `. ${texts.TermsContentMsg9} ${window}`, ...finish('general')];
    }
  }
}
