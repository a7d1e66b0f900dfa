/** Titles and descriptions of the notice above the extra bags. */
export type BaggageNudgeWording = {
  unknown: string;
  bothIncluded: string;
  carryOnMissing: string;
  checkedMissing: string;
  noneIncluded: string;
  bought: string;
  addMore: string;
  addNow: string;
  /** "{{airline_name}}" and "{{airline_name_baggage_policy}}" become links. */
  askAirline: string;
  checkPolicy: string;
};

const nudge = (title: string, description: string) => JSON.stringify({ title, description });

export const baggageNudges = (words: BaggageNudgeWording) => ({
  BaggageNudgeForIncludedUnknownExtraPurchasable: nudge(words.unknown, words.checkPolicy),
  BaggageNudgeForIncludedUnknownExtraNotPurchasable: nudge(words.unknown, words.askAirline),
  BaggageNudgeForCheckedCarryOnIncludedExtraPurchasable: nudge(words.bothIncluded, words.addMore),
  BaggageNudgeForCheckedCarryonIncludedExtraNotPurchasable: nudge(words.bothIncluded, words.askAirline),
  BaggageNudgeForCarryonNotIncludedExtraPurchasable: nudge(words.carryOnMissing, words.addNow),
  BaggageNudgeForCarryonNotIncludedExtraNotPurchasable: nudge(words.carryOnMissing, words.askAirline),
  BaggageNudgeForCheckedNotIncludedExtraPurchasable: nudge(words.checkedMissing, words.addNow),
  BaggageNudgeForCheckedNotIncludedExtraNotPurchasable: nudge(words.checkedMissing, words.askAirline),
  BaggageNudgeForCheckedCarryonNotIncludedExtraPurchasable: nudge(words.noneIncluded, words.addNow),
  BaggageNudgeForCheckedCarryonNotIncludedExtraNotPurchasable: nudge(words.noneIncluded, words.askAirline),
  BaggageNudgeForPurchasedAndPurchasable: nudge(words.bought, words.addMore),
});
