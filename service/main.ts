import { parseArgs } from 'node:util';
import { startServer } from './server';

const { values } = parseArgs({
  options: {
    port: { type: 'string', default: '4000' },
    host: { type: 'string', default: '127.0.0.1' },
    app: { type: 'string' },
  },
});

const port = Number(values.port);

startServer({
  port,
  host: values.host,
  appFolder: values.app,
  password: process.env.TAVO_DEMO_PASSWORD,
}).then(
  () => console.log(`The local service answers at http://localhost:${port}`),
  (error: NodeJS.ErrnoException) => {
    const inUse = error.code === 'EADDRINUSE';
    console.error(inUse ? `Port ${port} is in use: choose another with --port.` : error.message);
    process.exit(1);
  },
);
