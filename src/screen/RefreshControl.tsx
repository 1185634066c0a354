// Needs the extension .tsx, because the bundler would prefer a .ts file to `RefreshControl.web.tsx`.
export { RefreshControl } from 'react-native';
