import type { ReactElement } from 'react';
import { DailyMenuContextProvider } from '#/dailyMenu/DailyMenuContextProvider';

const doNothing = () => {};

/** Puts a list into the context of the daily menu. The buttons that open other screens do nothing. */
export const inDailyMenu = (list: ReactElement) => (
  <DailyMenuContextProvider
    onShowWorkOrder={doNothing}
    onShowEquipment={doNothing}
    onShowCompleteWorkOrder={doNothing}
  >
    {list}
  </DailyMenuContextProvider>
);
