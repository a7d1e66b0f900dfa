/** English texts for callers without a text table of their own. */
export const billingValidation = {
  required: {
    address: 'Please enter a valid address.',
    city: 'Please enter a valid city.',
    zip: 'Please provide a valid zip.',
    emailAddress: 'Please enter a valid email address.',
    state: 'Please select a state.',
    country: 'Please select a country.',
    contactPhoneNumber: 'Please enter a valid phone number.',
  },
};

/** Whether a text ends in a blank, hyphen, backslash or apostrophe. */
export const validateSpeicalCharacter = (text: string): boolean => /[\s\-\\']$/.test(text);
