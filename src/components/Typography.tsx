import { Text, type TextProps } from './Text';

const roles = {
  heading1: { fontSize: 24, lineHeight: 1.5, fontWeight: '600' },
  heading2: { fontSize: 20, lineHeight: 1.5, fontWeight: '600' },
  heading3: { fontSize: 18, lineHeight: 1.35, fontWeight: '600' },
  heading4: { fontSize: 16, lineHeight: 1.5, fontWeight: '600' },
  'screen-title': { fontSize: 24, lineHeight: 1.2, fontWeight: '600' },
  'screen-title-small': { fontSize: 20, lineHeight: 1.2, fontWeight: '600' },
  body: { fontSize: 16, lineHeight: 1.5, fontWeight: '400' },
  'body-small': { fontSize: 14, lineHeight: 1.45, fontWeight: '400' },
  'body-bold': { fontSize: 16, lineHeight: 1.5, fontWeight: '500' },
  'body-small-bold': { fontSize: 14, lineHeight: 1.45, fontWeight: '500' },
  'body-small-colour': { fontSize: 14, lineHeight: 1.45, fontWeight: '600' },
  label: { fontSize: 13, lineHeight: 1.5, fontWeight: '500' },
  'label-large': { fontSize: 16, lineHeight: 1.5, fontWeight: '400' },
  'label-small': { fontSize: 12, lineHeight: 1.5, fontWeight: '400' },
  'label-small-colour': { fontSize: 12, lineHeight: 1.5, fontWeight: '600' },
  'label-enclosed': { fontSize: 14, lineHeight: 1.2, fontWeight: '400' },
  'label-enclosed-bold': { fontSize: 14, lineHeight: 1.2, fontWeight: '500' },
  button: { fontSize: 16, lineHeight: 1.2, fontWeight: '500' },
  'button-small': { fontSize: 13, lineHeight: 1.2, fontWeight: '500' },
};

export type TypographyRole = keyof typeof roles;

/** A text in one of the app's standard sizes and weights. */
export function Typography({ role, ...text }: TextProps & { role: TypographyRole }) {
  return <Text {...text} {...roles[role]} />;
}
