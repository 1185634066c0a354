import type { NavigatorScreenParams } from '@react-navigation/native';

export type HomeTabs = { DailyMenu: undefined; WorkOrders: undefined };

/** What the frame of every screen leads to. */
export type CommonRoutes = {
  Home: NavigatorScreenParams<HomeTabs> | undefined;
  Profile: { screen: 'Profile' };
};
