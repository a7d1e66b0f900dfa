/** Puts the number that the host gives its callers into the message about children who travel alone abroad. */
export async function updateValidations(): Promise<void> {
  const texts = globalThis.iLn?.WidgetResources;
  const phone = globalThis.appSettings?.dynamicPhoneNumber;
  if (!texts?.unaccompaniedMinorMsgDomestic || !phone) return;
  texts.unaccompaniedMinorMsgDomestic = texts.unaccompaniedMinorMsgDomestic.replace(
    /<a .*?<\/a>/,
    () => `<a class="is--blue" href="tel:${phone}"> ${phone}</a>`,
  );
}
