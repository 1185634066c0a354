import type { ReactNode } from 'react';
import { Field } from './fields/Field';
import { Section } from './layout/Section';

type Props = {
  label?: string;
  text?: string | null;
  marginTop?: number;
  marginBottom?: number;
  /** Shown at the right end of the label's line. */
  action?: ReactNode;
};

/** A value with a label. If the value is empty, it shows "—". */
export const LabelledText = ({ label, text, marginTop = 24, marginBottom, action }: Props) => (
  <Section marginTop={marginTop} marginBottom={marginBottom}>
    <Field label={label} action={action}>
      {text}
    </Field>
  </Section>
);
