export const buildEnvironment = () => globalThis.BUILD_ENV || 'production';
