import { AndroidConfig, CodeGenerator, type ConfigPlugin, withMainActivity } from 'expo/config-plugins';

const listenerRemoval =
  '    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()';

/**
 * On Android 12 and 13, the app could end if the user left it while it started. Android then fails to hand the splash
 * screen over to the listener that fades it out. Without the listener, Android removes the splash screen by itself.
 */
const withSplashScreenExit: ConfigPlugin = (config) =>
  withMainActivity(config, (config) => {
    config.modResults.contents = CodeGenerator.mergeContents({
      src: AndroidConfig.CodeMod.addImports(config.modResults.contents, ['android.os.Build'], false),
      newSrc: listenerRemoval,
      tag: 'splash-screen-exit',
      comment: '    //',
      anchor: /super\.onCreate\(/,
      offset: 1,
    }).contents;
    return config;
  });

export default withSplashScreenExit;
