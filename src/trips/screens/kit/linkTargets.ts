const EMAIL =
  /^(?:[^<>()[\]\\.,;:@"\s]+(?:\.[^<>()[\]\\.,;:@"\s]+)*|.".+")@(?:\[\d{1,3}\.\d{1,3}\.\d{1,3}\.\d{1,3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/;

const USER = '[-;:&=+$,\\w]+@';
const URL = new RegExp(`(?:[A-Za-z]{3,9}:(?:\\/\\/)?(?:${USER})?|www.|${USER})[A-Za-z\\d.-]`);

export const emailValidator = (value: unknown) => String(value).toLowerCase().match(EMAIL);

/** E-mail addresses match as well, so call `emailValidator` first. */
export const urlValidator = (value: unknown) => String(value).match(URL);
