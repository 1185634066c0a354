import { createHash, createPrivateKey, randomUUID, sign, X509Certificate } from 'node:crypto';
import { mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { basename, join, resolve } from 'node:path';
import { loadProjectEnv } from '@expo/env';
import { getConfig } from 'expo/config';
import configPlugins from 'expo/config-plugins';
import { projectFolder } from './tools.mjs';

// Signs an update for installed apps. docs/releasing.md explains how to publish it.
const exportFolder = 'dist/phones';
const serverFolder = 'dist/update';

// The messages about wrong settings and missing files are clear without a stack trace.
process.on('uncaughtException', ({ message }) => {
  console.error(message);
  process.exit(1);
});

const [address, keyFile] = process.argv.slice(2);
if (!address?.startsWith('https://') || !keyFile)
  throw new Error(
    'Usage: node scripts/write-update.mjs https://ADDRESS_OF_THE_FILES PATH/TO/private-key.pem',
  );

loadProjectEnv(projectFolder, { silent: true });
const { codeSigningCertificate, codeSigningMetadata } = getConfig(projectFolder).exp.updates;
if (!codeSigningCertificate)
  throw new Error('TAVO_UPDATES_CERTIFICATE is missing. Set it as for the build that gets this update.');

let key;
try {
  key = createPrivateKey(readFileSync(keyFile));
} catch ({ message }) {
  throw new Error(`${keyFile} can't be read as a private key: ${message}`);
}
const certificate = new X509Certificate(readFileSync(resolve(projectFolder, codeSigningCertificate)));
if (!certificate.checkPrivateKey(key))
  throw new Error(
    `${keyFile} doesn't belong to TAVO_UPDATES_CERTIFICATE, so phones would refuse the update.`,
  );

const { exp: config } = getConfig(projectFolder, { isPublicConfig: true });
const { fileMetadata } = JSON.parse(readFileSync(join(exportFolder, 'metadata.json'), 'utf8'));

/** Copies an exported file to the server's folder, and describes it for the manifest. */
function addFile(path) {
  const content = readFileSync(join(exportFolder, path));
  const hash = createHash('sha256').update(content).digest('base64url');
  // With this name, no cache can send another file's content.
  writeFileSync(join(serverFolder, hash), content);
  return {
    // The app finds its images by this name.
    key: basename(path),
    hash,
    url: `${address.replace(/\/$/, '')}/${hash}`,
    contentType: 'application/octet-stream',
  };
}

rmSync(serverFolder, { recursive: true, force: true });
for (const [platform, { bundle, assets }] of Object.entries(fileMetadata)) {
  const runtimeVersion = await configPlugins.Updates.getRuntimeVersionAsync(projectFolder, config, platform);
  const folder = join(serverFolder, runtimeVersion, platform);
  mkdirSync(folder, { recursive: true });

  const manifest = JSON.stringify({
    id: randomUUID(),
    createdAt: new Date().toISOString(),
    runtimeVersion,
    launchAsset: addFile(bundle),
    assets: assets.map(({ path, ext }) => ({ ...addFile(path), fileExtension: `.${ext}` })),
    metadata: {},
    // From here, the app reads settings that the installed build doesn't know.
    extra: { expoClient: config },
  });
  writeFileSync(join(folder, 'manifest.json'), manifest);

  const signature = sign('sha256', Buffer.from(manifest), key).toString('base64');
  const { keyid, alg } = codeSigningMetadata;
  writeFileSync(join(folder, 'signature.txt'), `sig="${signature}", keyid="${keyid}", alg="${alg}"`);
  console.log(`Wrote ${folder}`);
}
