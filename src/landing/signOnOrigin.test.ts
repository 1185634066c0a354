import { crashReports } from '#/platform/crashReports';
import { settings } from '#/settings';
import { getReplacement, isWebApp } from './signOnOrigin';

const useLocalWebApp = (address: string, buildType = 'debug') => {
  jest.replaceProperty(settings, 'buildType', buildType);
  jest.replaceProperty(settings.singleSignOn, 'localWebApp', address);
};

test.each([
  ['https://app.tavo.example/', 'https://app.tavo.example/facility-app-sso'],
  ['https://app.staging.tavo.example/7/home?x=1', 'https://app.staging.tavo.example/facility-app-sso'],
  ['https://app.tavo.example', undefined],
  ['https://app.tavo.example/facility-app-sso?x=1', undefined],
  ['https://app.tavo.example/login?next=%2Ffacility-app-sso', undefined],
  ['https://api.tavo.example/api/sso/sp/?token=t', undefined],
  ['https://app.tavo.example.evil.example/home', undefined],
  ['https://evil.example/?from=https://app.tavo.example/home', undefined],
  ['about:blank', undefined],
])('%s is replaced by %s', (address, replacement) => {
  expect(getReplacement(address)).toBe(replacement);
});

test.each([
  ['https://app.tavo.example', true],
  ['https://app.staging.tavo.example', true],
  ['http://app.tavo.example', false],
  ['https://app.tavo.example:8443', false],
  ['https://app.tavo.example.evil.example', false],
  ['https://appeviltavo.example', false],
  ['https://login.idp.example', false],
  ['null', false],
])('a message from %s is trusted: %s', (origin, isTrusted) => {
  expect(isWebApp(origin)).toBe(isTrusted);
});

test.each([
  ['10.0.0.7', true],
  ['172.16.0.7', true],
  ['192.168.0.7', true],
  ['172.32.0.7', false],
  ['192.169.0.7', false],
  ['10.evil.example', false],
])("a developer's own web app on %s is trusted: %s", (host, counts) => {
  useLocalWebApp(`http://${host}:4000`);
  expect(isWebApp(`http://${host}:4000`)).toBe(counts);
  expect(isWebApp(`http://${host}:4001`)).toBe(false);
});

test("a developer's own web app is trusted only in a development build", () => {
  const local = 'http://localhost:4000';

  useLocalWebApp(local, 'release');
  expect(isWebApp(local)).toBe(false);

  useLocalWebApp(local);
  expect(isWebApp(local)).toBe(true);
  expect(getReplacement(`${local}/7/home`)).toBe(`${local}/facility-app-sso`);
  expect(getReplacement(`${local}/api/sso/sp/?token=t`)).toBeUndefined();
});

test("an address that can't be read may load, and is reported without its secrets", () => {
  const report = jest.spyOn(crashReports, 'captureMessage').mockImplementation();
  expect(getReplacement('https://me:pw@host.example:port/api/sso/sp/?token=t#u')).toBeUndefined();
  expect(report.mock.calls).toEqual([
    ['Unreadable address in a single sign-on', { url: 'https://host.example:port/api/sso/sp/' }],
  ]);
});
