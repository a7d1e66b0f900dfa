export const ContactSettings = {};
