export const AlertType = {
  ALERT: 'ALERT',
  DANGER: 'DANGER',
  WARNING: 'WARNING',
  CANCELLED: 'CANCELLED',
  SUCCESS: 'SUCCESS',
} as const;
export type AlertType = keyof typeof AlertType;

/** What a press on the alert strip opens. `CCD` opens the page to replace a declined card. */
export const AlertActionType = {
  NONE: 'NONE',
  SCHEDULE_CHANGE: 'SCHEDULE_CHANGE',
  CCD: 'CCD',
  CCV: 'CCV',
  CHAT_FLOW: 'CHAT_FLOW',
} as const;
export type AlertActionType = keyof typeof AlertActionType;

export const AlertIconType = { WARNING: 'WARNING', TIMER: 'TIMER' } as const;
export type AlertIconType = keyof typeof AlertIconType;
