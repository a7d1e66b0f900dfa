export const ServiceModeConfigurationSettings = {};
