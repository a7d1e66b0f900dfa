export const HomeResources = {
  Close: 'Close',
  Halvora: 'Halvora',
  OK: 'OK',
  Zentaro: 'Zentaro',
};
