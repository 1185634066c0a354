import { createIcon } from './createIcon';

export const AccountingDocument = createIcon('AccountingDocument', {
  lines:
    'M6.5 3H14l5 5v11.5A1.5 1.5 0 0 1 17.5 21h-11A1.5 1.5 0 0 1 5 19.5v-15A1.5 1.5 0 0 1 6.5 3ZM14 3v5h5M13.7 12.97C13.36 12.29 12.77 11.96 12 11.96c-1.02 0-1.78 0.47-1.78 1.23C10.21 14.93 13.79 13.61 13.79 15.36c0 0.77-0.77 1.19-1.78 1.19c-0.85 0-1.53-0.34-1.78-1.02M12 10.85v1.1M12 16.55V17.65',
});
