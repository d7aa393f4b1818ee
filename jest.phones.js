// The phones' own code, as far as it runs without a phone: see "Phones" in the README.
const {projects} = require('./jest.config');

const [{moduleNameMapper}] = projects;

/** Packages that Jest can't read as they come. */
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
  // With React's compiler, as the phones get it.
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
    // One start of the app serves a whole file.
    '@testing-library/react-native/dont-cleanup-after-each',
    'react-native-gesture-handler/jestSetup',
    '<rootDir>/e2e/phones/device.ts',
  ],
});

module.exports = {
  // The first run translates the whole app while it walks through it.
  testTimeout: 900_000,
  projects: [
    phone('android'),
    phone('ios'),
    {displayName: 'projects', roots: ['<rootDir>/e2e'], testMatch: ['**/phones/projects.ts']},
  ],
};
