export const EMAIL_REGEX = /^\w+([-+.]\w+)*@([\w-]+\.)+[a-zA-Z]{2,}$/i;

export const NUM_REGX = /^[0-9]*$/;
export const ALPHANUM_REGX = /^[a-z0-9]+$/;
export const ALPHANUM1to4_REGX = /^([a-z0-9]?[a-z0-9]?[0-9]{1,4})$/;
export const NUM1to4_REGX = /^([0-9]{1,4})$/;
