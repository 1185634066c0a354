module.exports = {
  preset: 'jest-expo',
  testMatch: ['<rootDir>/{src,service}/**/*.test.{ts,tsx}'],
  setupFilesAfterEnv: ['<rootDir>/src/testing/setup.ts'],
  testTimeout: 30_000,
};
