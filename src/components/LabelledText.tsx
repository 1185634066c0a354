import type { ReactNode } from 'react';
import { Field } from './fields/Field';
import { Section } from './layout/Section';

type Props = {
  label?: string;
  text?: string | null;
  marginTop?: number;
  marginBottom?: number;
  /** At the right end of the label's line. */
  action?: ReactNode;
};

/** A value to read, with its name; "—" stands for none. */
export const LabelledText = ({ label, text, marginTop = 24, marginBottom, action }: Props) => (
  <Section marginTop={marginTop} marginBottom={marginBottom}>
    <Field label={label} action={action}>
      {text}
    </Field>
  </Section>
);
