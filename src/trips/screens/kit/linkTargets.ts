const EMAIL =
  /^(?:[^<>()[\]\\.,;:@"\s]+(?:\.[^<>()[\]\\.,;:@"\s]+)*|.".+")@(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/;

const USER = '[-;:&=+$,\\w]+@';
const URL = new RegExp(`(?:[A-Za-z]{3,9}:(?:\\/\\/)?(?:${USER})?|www.|${USER})[A-Za-z\\d.-]`);

/** Whether a disclaimer's target is a mailbox. */
export const emailValidator = (value: unknown) => String(value).toLowerCase().match(EMAIL);

/** Whether it looks like a web page. A mailbox does as well, so ask for that first. */
export const urlValidator = (value: unknown) => String(value).match(URL);
