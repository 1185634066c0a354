import { createContext, useContext } from 'react';

/**
 * Whether React Native may believe that the controls inside are somewhere else on the screen. This happens in drawers and
 * other layers, and in headers that stick to the top.
 */
export const IsMeasuredElsewhere = createContext(false);

/** In points. Sideways, it is React Native's own distance. */
const wholeHeight = { top: 1e6, bottom: 1e6, left: 20, right: 20 };

/**
 * Returns how far the finger may move away from a control without cancelling the press. If React Native believes that the
 * control is somewhere else, the smallest movement would cancel it. So there, sliding off upwards or downwards never does.
 */
export const usePressRetention = () => (useContext(IsMeasuredElsewhere) ? wholeHeight : undefined);
