import { Asset } from 'expo-asset';
import { useEffect, useState } from 'react';

async function prepare(): Promise<void> {
  const { prepareZXingModule } = await import('barcode-detector');
  // By default, the reader downloads its WebAssembly file from a public server.
  const { uri } = Asset.fromModule(require('zxing-wasm/reader/zxing_reader.wasm'));
  prepareZXingModule({ overrides: { locateFile: () => uri } });
}

export function useCodeReader(): boolean {
  const [ready, setReady] = useState(false);
  useEffect(() => void prepare().then(() => setReady(true)), []);
  return ready;
}
