import { execFileSync, execSync } from 'node:child_process';
import { createHash, generateKeyPairSync, verify, X509Certificate } from 'node:crypto';
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join, resolve } from 'node:path';
import { version } from '../package.json';

const folder = mkdtempSync(join(tmpdir(), 'update-'));
const certificate = join(folder, 'keys/certificate.pem');
const bundle = '_expo/static/js/ios/index-afb1fdbf.hbc';
const image = { path: 'assets/d62ddc38', ext: 'png' };

function write(path: string, content: string) {
  mkdirSync(dirname(join(folder, path)), { recursive: true });
  writeFileSync(join(folder, path), content);
}

beforeAll(() => {
  const keys = dirname(certificate);
  execSync(
    `npx --no-install expo-updates codesigning:generate --key-output-directory "${keys}" \
      --certificate-output-directory "${keys}" --certificate-validity-duration-years 20 \
      --certificate-common-name "Tavo FM"`,
  );
  write('dist/phones/metadata.json', JSON.stringify({ fileMetadata: { ios: { bundle, assets: [image] } } }));
  write(`dist/phones/${bundle}`, 'script');
  write(`dist/phones/${image.path}`, 'image');
});

afterAll(() => rmSync(folder, { recursive: true }));

/** Writes the update for build 7. */
const writeUpdate = (keyFile: string) =>
  execFileSync('node', [resolve('scripts/write-update.mjs'), 'https://updates.tavo.example/', keyFile], {
    cwd: folder,
    env: {
      ...process.env,
      EXPO_NO_DOTENV: '1',
      TAVO_BUILD_NUMBER: '7',
      TAVO_UPDATES_CERTIFICATE: certificate,
    },
    stdio: 'pipe',
  });

const read = (path: string) => readFileSync(join(folder, 'dist/update', path));

test('phones can check an update and its files with the certificate of their build', () => {
  writeUpdate('keys/private-key.pem');

  const manifest = read(`${version}(7)/ios/manifest.json`);
  const header = read(`${version}(7)/ios/signature.txt`).toString();
  const [, signature = ''] = /^sig="([^"]+)", keyid="main", alg="rsa-v1_5-sha256"$/.exec(header) ?? [];
  const { publicKey } = new X509Certificate(readFileSync(certificate));
  expect(verify('sha256', manifest, publicKey, Buffer.from(signature, 'base64'))).toBe(true);

  const hashes = ['script', 'image'].map((content) =>
    createHash('sha256').update(content).digest('base64url'),
  );
  expect(hashes.map((hash) => read(hash).toString())).toEqual(['script', 'image']);
  const [script, picture] = hashes.map((hash) => ({ hash, url: `https://updates.tavo.example/${hash}` }));
  expect(JSON.parse(manifest.toString())).toMatchObject({
    runtimeVersion: `${version}(7)`,
    launchAsset: script,
    assets: [{ ...picture, key: 'd62ddc38', fileExtension: '.png' }],
    extra: { expoClient: { extra: { buildType: 'release' } } },
  });
});

test('an update is not written with a key that phones would refuse', () => {
  const { privateKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  write('other-key.pem', privateKey.export({ type: 'pkcs8', format: 'pem' }).toString());
  expect(() => writeUpdate('other-key.pem')).toThrow(
    "other-key.pem doesn't belong to TAVO_UPDATES_CERTIFICATE",
  );
});
