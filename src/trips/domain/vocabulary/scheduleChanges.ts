/** Status of a schedule change in the trip lists. */
export const ScheduleChangeStatus = {
  NO_SCHEDULE_CHANGE_STATUS: 0,
  SCHEDULE_CHANGE_STATUS_MINOR: 1,
  SCHEDULE_CHANGE_STATUS_MAJOR_WITH_OPTION: 2,
  SCHEDULE_CHANGE_STATUS_MAJOR_WITH_NO_OPTIONS: 3,
  SCHEDULE_CHANGE_STATUS_MAJOR_WITH_OPTION1: 4,
  SCHEDULE_CHANGE_STATUS_MAJOR_WITH_OPTION2: 5,
} as const;

/** How a schedule change is handled. 0 and 1 mean that nothing has changed. */
export const ScheduleChangeScenario = {
  SCENARIO_0: 0,
  SCENARIO_1: 1,
  SCENARIO_2: 2,
  SCENARIO_3: 3,
  SCENARIO_4: 4,
  SCENARIO_5: 5,
  SCENARIO_6: 6,
  SCENARIO_7: 7,
  SCENARIO_8: 8,
  SCENARIO_9: 9,
  SCENARIO_10: 10,
  SCENARIO_11: 11,
  SCENARIO_12: 12,
  SCENARIO_13: 13,
  SCENARIO_14: 14,
  SCENARIO_15: 15,
  SCENARIO_16: 16,
} as const;

export const ValidScheduleChangeScenarios: readonly number[] = [
  2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 13, 14, 15, 16,
];

/** Scenarios in which the booking page does not offer to change or cancel the booking by chat. */
export const ChatbotCTAsDisabledScenarios: readonly number[] = [2, 5, 6, 7, 8, 10, 11, 12, 13, 15, 16];
