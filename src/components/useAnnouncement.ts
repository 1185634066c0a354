import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';
import { whenAppInFront } from '#/platform/whenAppInFront';
import { letReaderFinish } from './layout/layerFocus';

/**
 * Makes iOS read a text aloud when it appears, after the texts that it is still reading. Other systems do so by
 * themselves, if the text is in a live region.
 */
export function useAnnouncement(text: string | undefined): void {
  useEffect(() => {
    if (!text) return;
    letReaderFinish(text);
    if (Platform.OS !== 'ios') return;
    return whenAppInFront(() => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true }));
  }, [text]);
}
