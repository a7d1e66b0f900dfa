/** Returns an option's text, with the service's English words for stops in the current language. */
export function renderStop(title: string): string {
  const { NonStop, OneStop, Stops } = globalThis.iLn.ListingResources;
  const name = title.toLowerCase();
  if (name === 'non stop') return NonStop;
  if (name === '1 stop' || name === 'one stop') return OneStop;
  return name.includes('stops') ? `${title.replace(/stops/i, '').trimEnd()} ${Stops.toLowerCase()}` : title;
}
