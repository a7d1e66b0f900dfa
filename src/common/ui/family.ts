/** Returns style entries that differ only in a number, each named by the prefix and that number. */
export function family<Prefix extends string, Size extends number, Style>(
  prefix: Prefix,
  sizes: readonly Size[],
  style: (size: Size) => Style,
) {
  return Object.fromEntries(sizes.map((size) => [`${prefix}${size}`, style(size)])) as Record<
    `${Prefix}${Size}`,
    Style
  >;
}
