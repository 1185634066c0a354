import type { NavigatorScreenParams } from '@react-navigation/native';

export type HomeTabs = { DailyMenu: undefined; WorkOrders: undefined };

/** Routes that the frame of every screen can open. */
export type CommonRoutes = {
  Home: NavigatorScreenParams<HomeTabs> | undefined;
  Profile: { screen: 'Profile' };
};
