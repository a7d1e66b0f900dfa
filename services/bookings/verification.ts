import type { Contract } from '../offers/contract';
import { kinds } from '../offers/kinds';
import type { ServiceState } from '../router';
import { type Asking, isOn, takeCase } from '../takeCase';

/** How much the price per seat rises or falls when it changes during the checkout. */
export const PRICE_STEP = 15;

const words = ['fareGone', 'fareUp', 'fareDown', 'upgradeFails', 'contractGone', 'resultExpired'] as const;
type Word = (typeof words)[number];
const switches: Record<string, Word> = {
  preflightsoldout: 'fareGone',
  preflightpricechange: 'fareUp',
  preflightupgradefailure: 'upgradeFails',
};

/**
 * Decides what goes wrong with this contract before payment, if anything: a switch in the request, otherwise a
 * requested case.
 */
function trouble(contract: Contract, request: Asking, state: ServiceState): Word | undefined {
  const { kept } = contract;
  const name = Object.keys(switches).find(
    (one) => isOn((request.body as Record<string, unknown>)[one]) && !kept.spent.includes(one),
  );
  if (name) kept.spent.push(name);
  return name ? switches[name] : (takeCase(words, request, state)?.name as Word | undefined);
}

const goneStatuses: Partial<Record<Word, string>> = {
  fareGone: 'SOLDOUT',
  contractGone: 'CONTRACTNOTFOUND',
  resultExpired: 'RESULTEXPIRED',
};

export function loseUpgrade(kept: Contract['kept']): void {
  kept.brandOrder = 0;
  kept.isUpgradeLost = true;
}

/** The first call always reports that the verification is in progress. */
export function verify(contract: Contract, request: Asking, state: ServiceState): string {
  const { kept, keptSearch, kind, XmlId } = contract;
  if (kept.gone) return kept.gone;
  if (kept.verified) return 'SUCCESS';
  if (!kept.isAsked) {
    kept.isAsked = true;
    return 'INPROGRESS';
  }
  const word = kind === kinds.soldOut ? 'fareGone' : trouble(contract, request, state);
  kept.gone = word && goneStatuses[word];
  if (kept.gone) {
    if (kept.gone === 'SOLDOUT') keptSearch.soldOut.push(XmlId);
    return kept.gone;
  }
  kept.verified = true;
  if (word === 'upgradeFails') loseUpgrade(kept);
  if (word !== 'fareUp' && word !== 'fareDown') return 'SUCCESS';
  kept.shift += word === 'fareUp' ? PRICE_STEP : -PRICE_STEP;
  return 'CHANGEPRICE';
}
