export const SelfServeResources = {};
