/** What the password of a new account must have. Older accounts may have others. */
export const isNewPassword = (password: string): boolean =>
  /^(?=.*\d)(?=.*[a-zA-Z])[a-zA-Z\d]{8,30}$/.test(password);

/** Until then the hint beside the field stays. It is less strict: without an anchor the password may begin with anything. */
export const isHintFollowed = (password: string): boolean =>
  /(?=.*\d)(?=.*[a-z-A-Z])[\w!_@#$%^&*()-]{8,30}$/.test(password);
