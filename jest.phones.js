// Runs the phones' own code, as far as that works without a phone: see "Phones" in the README.
const {projects} = require('./jest.config');

const [{moduleNameMapper}] = projects;

/** Packages that Jest can only read once they are translated. */
const translated = [
  '@?react-native',
  '@?expo',
  '@noble',
  '@react-navigation',
  '@reduxjs',
  '@sentry/react-native',
  '@shopify',
  'immer',
  'react-redux',
  'standard-navigation',
];

const phone = os => ({
  displayName: os,
  preset: `jest-expo/${os}`,
  roots: ['<rootDir>/app', '<rootDir>/e2e'],
  testMatch: ['**/*.phone.ts?(x)'],
  resolver: 'react-native-worklets/jest/resolver.js',
  moduleNameMapper,
  // With React's compiler, as on the phones.
  transform: {
    '\\.[jt]sx?$': [
      'babel-jest',
      {caller: {name: 'metro', bundler: 'jest', platform: os, supportsReactCompiler: true}},
    ],
  },
  transformIgnorePatterns: [
    `/node_modules/(?!(${translated.join('|')}))`,
    ...require(`jest-expo/${os}/jest-preset`).transformIgnorePatterns.slice(1),
  ],
  setupFiles: [
    // A file's tests share one running app.
    '@testing-library/react-native/dont-cleanup-after-each',
    'react-native-gesture-handler/jestSetup',
    '<rootDir>/e2e/phones/device.ts',
  ],
});

module.exports = {
  // The first run translates the whole app while it goes through it.
  testTimeout: 900_000,
  projects: [
    phone('android'),
    phone('ios'),
    {displayName: 'projects', roots: ['<rootDir>/e2e'], testMatch: ['**/phones/projects.ts']},
  ],
};
