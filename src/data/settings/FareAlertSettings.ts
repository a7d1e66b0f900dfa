export const FareAlertSettings = {};
