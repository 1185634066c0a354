export * as screens from './allScreens';
