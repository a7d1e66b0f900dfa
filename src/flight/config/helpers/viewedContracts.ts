import { airStorage } from '../airStorage';

const VIEWED_KEY = 'RecentlyViewContract';
const MOST_VIEWED = 20;

type ContractIds = { XmlId: string | number; ContractLocatorKey: string };
type ChosenContract = { cid?: string | number; locatorkey?: string };

async function readViewed(): Promise<string[]> {
  const stored = await airStorage.getDataFromSessionStorage<string[] | { value?: string[] }>(VIEWED_KEY);
  return (Array.isArray(stored) ? stored : stored?.value) ?? [];
}

export async function saveRecentlyViewedContract(contractId?: string | null): Promise<void> {
  if (!contractId) return;
  const viewed = new Set([contractId, ...(await readViewed())]);
  void airStorage.saveInSessionStorage(VIEWED_KEY, [...viewed].slice(0, MOST_VIEWED));
}

/** Returns copies of the contracts that show which were viewed before and which was chosen last. */
export async function selectRecentlyViewedContract<Contract extends ContractIds>(
  contracts?: readonly Contract[] | null,
): Promise<(Contract & { isRecentViewContract?: string; isLastViewContract: boolean })[]> {
  const viewed = await readViewed();
  const chosen = await airStorage.getDataFromSessionStorage<ChosenContract>('selectedcontractdetails');
  const lastId = chosen && `${chosen.cid}${chosen.locatorkey}`;
  return (contracts ?? []).map((contract) => {
    const id = `${contract.XmlId}${contract.ContractLocatorKey}`;
    return {
      ...contract,
      isRecentViewContract: viewed.includes(id) ? id : undefined,
      isLastViewContract: id === lastId,
    };
  });
}
