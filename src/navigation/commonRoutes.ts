import type { NavigatorScreenParams } from '@react-navigation/native';

/** What the frame of every screen leads to. */
export type CommonRoutes = {
  Home: NavigatorScreenParams<{ DailyMenu: undefined; WorkOrders: undefined }> | undefined;
  Profile: { screen: 'Profile' };
};
