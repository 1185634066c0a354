import { Asset } from 'expo-asset';

const faces = {
  'Inter-Light': require('@expo-google-fonts/inter/300Light/Inter_300Light.ttf'),
  'Inter-Regular': require('@expo-google-fonts/inter/400Regular/Inter_400Regular.ttf'),
  'Inter-Medium': require('@expo-google-fonts/inter/500Medium/Inter_500Medium.ttf'),
  'Inter-SemiBold': require('@expo-google-fonts/inter/600SemiBold/Inter_600SemiBold.ttf'),
  'Inter-Bold': require('@expo-google-fonts/inter/700Bold/Inter_700Bold.ttf'),
};

/** Declares the app's fonts. The browser loads each font when a text first needs it. */
export function registerFonts(): void {
  const style = document.createElement('style');
  style.textContent = Object.entries(faces)
    .map(
      ([name, file]) =>
        `@font-face{font-family:"${name}";src:url("${Asset.fromModule(file).uri}");font-display:swap}`,
    )
    .join('');
  document.head.append(style);
}

/** Fallback while a font is loading. Without it, browsers show a font with serifs. */
export const fallbackFaces = ', sans-serif';
