export function hostTheme() {
  const isDark = globalThis.theme === 'dark';
  const isSecondBrand = globalThis.brand === 'kq';
  return {
    name: isSecondBrand ? 'Halvora' : 'Zentaro',
    strong: isSecondBrand ? '#0f766e' : '#0b4fb3',
    // Gradient above the search form. For the main brand it ends in the form's background colour.
    sky: isDark
      ? (['#2f3540', '#1A1A1A'] as const)
      : isSecondBrand
        ? (['#155e75', '#051934'] as const)
        : (['#0b63c9', '#003772'] as const),
    page: isDark ? '#101318' : '#f8f9fb',
    card: isDark ? '#1b2027' : '#ffffff',
    line: isDark ? '#2c333d' : '#e3e7ee',
    text: isDark ? '#f2f4f8' : '#1c2430',
    soft: isDark ? '#a3adbb' : '#5d6878',
    accent: isDark ? '#8bb8ff' : isSecondBrand ? '#0f766e' : '#0b4fb3',
  };
}
