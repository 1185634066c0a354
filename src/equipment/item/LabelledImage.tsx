import { Field } from '#/components/fields/Field';
import { Section } from '#/components/layout/Section';
import { Photo } from '#/components/Photo';
import { TouchableOpacity } from '#/components/Touchable';

type Props = {
  label: string;
  imageUrl?: string | null;
  marginTop?: number;
  onImagePressed(url: string): void;
};

/** A photo with a label, or "—" if there is no photo. */
export const LabelledImage = ({ label, imageUrl, marginTop = 24, onImagePressed }: Props) => (
  <Section marginTop={marginTop}>
    <Field label={label}>
      {imageUrl ? (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={label}
          onPress={() => onImagePressed(imageUrl)}
          style={{ marginTop: 4, alignSelf: 'flex-start' }}
        >
          <Photo url={imageUrl} style={{ width: 151, height: 95, borderRadius: 8 }} />
        </TouchableOpacity>
      ) : null}
    </Field>
  </Section>
);
