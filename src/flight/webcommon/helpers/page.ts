/** Adds a script to the page once. Later calls only run the callback. */
export function loadScriptAsync(address: string, id: string, onLoad?: () => void): void {
  if (document.getElementById(id)) {
    onLoad?.();
    return;
  }
  const script = document.createElement('script');
  script.id = id;
  script.async = true;
  script.src = address;
  if (onLoad) script.onload = onLoad;
  document.head.appendChild(script);
}
