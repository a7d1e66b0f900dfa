type BundleWording = {
  /** `{{text|page}}` becomes a link to `page`, which is a key of `BundleInLineUrlMap`. */
  points: readonly string[];
  description?: string;
};

const LINK = /\{\{([^{}|]+)\|([^{}]+)\}\}/g;

/**
 * Returns the texts on the bundles' cards by bundle id, as JSON, which is the format in which the services can override
 * them.
 */
export function bundleDetails(bundles: Readonly<Record<string, BundleWording>>): string {
  const written = Object.entries(bundles).map(([id, { points, description }]) => {
    const urlMap: Record<string, string> = {};
    const read = (text: string) =>
      text.replace(LINK, (_, words: string, page: string) => {
        urlMap[words] = page;
        return `{{${words}}}`;
      });
    const content = points.map((text) => ({ type: 'BULLET_POINT', text: read(text) }));
    return [id, { points: content, urlMap, description }];
  });
  return JSON.stringify(Object.fromEntries(written));
}

/**
 * Returns the lines below the titles of add-on cards, as JSON. `lines` is keyed by service code. Each line begins in
 * bold.
 */
export const subHeaders = (lines: Readonly<Record<number, readonly [bold: string, rest: string]>>): string =>
  JSON.stringify(
    Object.entries(lines).map(([id, textContent]) => ({
      id: Number(id),
      value: { startBold: true, textContent },
    })),
  );
