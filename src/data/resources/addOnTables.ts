type BundleWording = {
  /** `{{words|page}}` is a link to a page of `BundleInLineUrlMap`. */
  points: readonly string[];
  description?: string;
};

const LINK = /\{\{([^{}|]+)\|([^{}]+)\}\}/g;

/** What the cards of bundles say, by the bundles' ids, as JSON: the services can replace it. */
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

/** The line under the title of an add-on's card, by its code: words in bold, and how the sentence goes on. */
export const subHeaders = (lines: Readonly<Record<number, readonly [bold: string, rest: string]>>): string =>
  JSON.stringify(
    Object.entries(lines).map(([id, textContent]) => ({
      id: Number(id),
      value: { startBold: true, textContent },
    })),
  );
