/** Which build of the app this is: a host that names none has released it. */
export const buildEnvironment = () => globalThis.BUILD_ENV || 'production';
