/** Puts the host's phone number into the message that children cannot travel abroad alone. */
export async function updateValidations(): Promise<void> {
  const texts = globalThis.iLn?.WidgetResources;
  const phone = globalThis.appSettings?.dynamicPhoneNumber;
  if (!texts?.unaccompaniedMinorMsgDomestic || !phone) return;
  texts.unaccompaniedMinorMsgDomestic = texts.unaccompaniedMinorMsgDomestic.replace(
    /<a .*?<\/a>/,
    () => `<a class="is--blue" href="tel:${phone}"> ${phone}</a>`,
  );
}
