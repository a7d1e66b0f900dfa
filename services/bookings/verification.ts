import type { Contract } from '../offers/contract';
import { kinds } from '../offers/kinds';
import type { ServiceState } from '../router';
import { type Asking, isOn, takeCase } from '../takeCase';

/** How much the price per seat rises or falls when it changes during the checkout. */
export const PRICE_STEP = 15;

const caseNames = [
  'fareGone',
  'fareUp',
  'fareDown',
  'upgradeFails',
  'contractGone',
  'resultExpired',
] as const;
type CaseName = (typeof caseNames)[number];
const switches: Record<string, CaseName> = {
  preflightsoldout: 'fareGone',
  preflightpricechange: 'fareUp',
  preflightupgradefailure: 'upgradeFails',
};

/**
 * Decides what goes wrong with this contract before payment, if anything: a switch in the request, otherwise a
 * requested case.
 */
function chooseCase(contract: Contract, request: Asking, state: ServiceState): CaseName | undefined {
  const { kept } = contract;
  const name = Object.keys(switches).find(
    (one) => isOn((request.body as Record<string, unknown>)[one]) && !kept.usedSwitches.includes(one),
  );
  if (name) kept.usedSwitches.push(name);
  return name ? switches[name] : (takeCase(caseNames, request, state)?.name as CaseName | undefined);
}

const goneStatuses: Partial<Record<CaseName, string>> = {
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
  if (kept.unavailableStatus) return kept.unavailableStatus;
  if (kept.verified) return 'SUCCESS';
  if (!kept.isVerificationStarted) {
    kept.isVerificationStarted = true;
    return 'INPROGRESS';
  }
  const caseName = kind === kinds.soldOut ? 'fareGone' : chooseCase(contract, request, state);
  kept.unavailableStatus = caseName && goneStatuses[caseName];
  if (kept.unavailableStatus) {
    if (kept.unavailableStatus === 'SOLDOUT') keptSearch.soldOut.push(XmlId);
    return kept.unavailableStatus;
  }
  kept.verified = true;
  if (caseName === 'upgradeFails') loseUpgrade(kept);
  if (caseName !== 'fareUp' && caseName !== 'fareDown') return 'SUCCESS';
  kept.priceChange += caseName === 'fareUp' ? PRICE_STEP : -PRICE_STEP;
  return 'CHANGEPRICE';
}
