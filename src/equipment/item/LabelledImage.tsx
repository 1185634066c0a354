import { Image, TouchableOpacity } from 'react-native';
import { Field } from '#/components/fields/Field';
import { Section } from '#/components/layout/Section';

type Props = {
  label: string;
  imageUrl?: string | null;
  marginTop?: number;
  onImagePressed(url: string): void;
};

/** A photo with its name; "—" stands for none. */
export const LabelledImage = ({ label, imageUrl, marginTop = 24, onImagePressed }: Props) => (
  <Section marginTop={marginTop}>
    <Field label={label}>
      {imageUrl ? (
        <TouchableOpacity
          accessibilityRole="imagebutton"
          accessibilityLabel={label}
          onPress={() => onImagePressed(imageUrl)}
          style={{ marginTop: 4, alignSelf: 'flex-start' }}
        >
          <Image
            source={{ uri: imageUrl }}
            resizeMode="cover"
            resizeMethod="resize"
            style={{ width: 151, height: 95, borderRadius: 8 }}
          />
        </TouchableOpacity>
      ) : null}
    </Field>
  </Section>
);
