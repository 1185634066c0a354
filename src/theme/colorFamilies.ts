import type { BorderColor, IconColor, SurfaceColor, TextColor } from './theme';

/** How a family looks on its pale tint. */
export type FamilyRoles = { surface: SurfaceColor; border: BorderColor; content: TextColor & IconColor };

/** The families that every tinted component knows. Each adds what it does differently. */
export const colorFamilies = {
  decorative1: { surface: 'decorative1Subdued', border: 'decorative1', content: 'onDecorative1Subdued' },
  decorative2: { surface: 'decorative2Subdued', border: 'decorative2', content: 'onDecorative2Subdued' },
  decorative3: { surface: 'decorative3Subdued', border: 'decorative3', content: 'onDecorative3Subdued' },
  decorative4: { surface: 'decorative4Subdued', border: 'decorative4', content: 'onDecorative4Subdued' },
  success: { surface: 'successSubdued', border: 'success', content: 'onSuccessSubdued' },
  critical: { surface: 'criticalSubdued', border: 'critical', content: 'onCriticalSubdued' },
} satisfies Record<string, FamilyRoles>;

/** Families that some components know. */
export const highlightFamily = {
  surface: 'highlightSubdued',
  border: 'highlight',
  content: 'onHighlightSubdued',
} satisfies FamilyRoles;

export const warningFamily = {
  surface: 'warningSubdued',
  border: 'warning',
  content: 'onWarningSubdued',
} satisfies FamilyRoles;

/** The look of a name that a component doesn't know. */
export const neutralFamily = {
  surface: 'subdued',
  border: 'subdued',
  content: 'subdued',
} satisfies FamilyRoles;

/** What callers may name. A component renders those it doesn't know in its neutral look. */
export type FamilyColor = keyof typeof colorFamilies | 'highlight' | 'warning' | 'subdued' | 'default';
