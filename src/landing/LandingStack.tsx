import { createNativeStackNavigator, type NativeStackScreenProps } from '@react-navigation/native-stack';
import { AnalyticsContextProvider } from '#/analytics/AnalyticsContextProvider';
import { AnalyticsProductWorkflow } from '#/analytics/events';
import { openRoute } from '#/navigation/openRoute';
import { darkScreenOptions, stackProps } from '#/screen/stackProps';
import { ForgotPasswordScreen } from './ForgotPasswordScreen';
import { LoginScreen } from './LoginScreen';
import { SingleSignOnScreen } from './SingleSignOnScreen';

type LandingRoutes = { Login: undefined; ForgotPassword: undefined; SingleSignOn: undefined };
type ScreenProps = NativeStackScreenProps<LandingRoutes>;

const Stack = createNativeStackNavigator<LandingRoutes>();

/** Screens for users who aren't signed in. */
export function LandingStack() {
  return (
    <AnalyticsContextProvider value={{ productWorkflow: AnalyticsProductWorkflow.LOGIN }}>
      <Stack.Navigator
        initialRouteName="Login"
        {...stackProps}
        screenOptions={{ ...stackProps.screenOptions, ...darkScreenOptions }}
      >
        <Stack.Screen name="Login" getComponent={() => LoginRoute} />
        <Stack.Screen name="ForgotPassword" getComponent={() => ForgotPasswordRoute} />
        <Stack.Screen name="SingleSignOn" getComponent={() => SingleSignOnRoute} />
      </Stack.Navigator>
    </AnalyticsContextProvider>
  );
}

function LoginRoute({ navigation }: ScreenProps) {
  return (
    <LoginScreen
      onForgotPassword={() => openRoute(navigation, 'ForgotPassword')}
      onLoginWithSSO={() => openRoute(navigation, 'SingleSignOn')}
    />
  );
}

function ForgotPasswordRoute({ navigation }: ScreenProps) {
  return (
    <ForgotPasswordScreen
      onBack={() => navigation.goBack()}
      onLoginWithSSO={() => openRoute(navigation, 'SingleSignOn')}
    />
  );
}

function SingleSignOnRoute({ navigation }: ScreenProps) {
  return (
    <SingleSignOnScreen
      onBack={() => navigation.goBack()}
      onLoginWithPassword={() => openRoute(navigation, 'Login')}
    />
  );
}
