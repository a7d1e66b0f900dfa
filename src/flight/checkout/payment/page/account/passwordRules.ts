/** True if a password is valid for a new account. Older accounts may have other passwords. */
export const isNewPassword = (password: string): boolean =>
  /^(?=.*\d)(?=.*[a-zA-Z])[a-zA-Z\d]{8,30}$/.test(password);

/**
 * True once the hint beside the field can go. Less strict than `isNewPassword`: without a start anchor, the password
 * may begin with anything.
 */
export const isHintFollowed = (password: string): boolean =>
  /(?=.*\d)(?=.*[a-z-A-Z])[\w!_@#$%^&*()-]{8,30}$/.test(password);
