// A .tsx file like its browser form, which the bundler would pass over for a .ts file.
export { RefreshControl } from 'react-native';
