import { useEffect } from 'react';
import { AccessibilityInfo, Platform } from 'react-native';

/** Has a screen reader say a text that appears in a live region: iOS doesn't read those by itself. */
export function useAnnouncement(text: string | undefined): void {
  useEffect(() => {
    if (text && Platform.OS === 'ios') AccessibilityInfo.announceForAccessibility(text);
  }, [text]);
}
