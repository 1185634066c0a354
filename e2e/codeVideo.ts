import { readFile, rm, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';
import { test } from './fixtures';

const [width, height] = [640, 480];

/** Writes a video that shows a QR code all the time. Chromium uses it in place of a camera. */
async function writeCodeVideo(path: string, text: string): Promise<void> {
  const program = await readFile(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  prepareZXingModule({ overrides: { wasmBinary: new Uint8Array(program).buffer } });
  const { symbol } = await writeBarcode(text, { format: 'QRCode' });

  const dot = Math.floor(height / (symbol.height + 12));
  const left = (width - symbol.width * dot) / 2;
  const top = (height - symbol.height * dot) / 2;
  const light = Buffer.alloc(width * height, 235);
  for (let y = 0; y < symbol.height * dot; y++) {
    for (let x = 0; x < symbol.width * dot; x++) {
      const value = symbol.data[Math.floor(y / dot) * symbol.width + Math.floor(x / dot)];
      if (value === 0) light[Math.floor(top + y) * width + Math.floor(left + x)] = 16;
    }
  }
  const colour = Buffer.alloc((width * height) / 2, 128);
  const header = `YUV4MPEG2 W${width} H${height} F30:1 Ip A1:1 C420jpeg\nFRAME\n`;
  await writeFile(path, Buffer.concat([Buffer.from(header), light, colour]));
}

/** Returns a `test` whose camera sees a QR code with this text. */
export const withCodeInSight = (text: string) =>
  test.extend({
    launchOptions: [
      async ({ launchOptions }, use, { workerIndex }) => {
        const video = join(tmpdir(), `${text}-${process.pid}-${workerIndex}.y4m`);
        await writeCodeVideo(video, text);
        const camera = ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${video}`];
        await use({ ...launchOptions, args: camera });
        await rm(video);
      },
      { scope: 'worker' },
    ],
  });
