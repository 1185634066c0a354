import type { Icon } from '#/components/icons/createIcon';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { Text } from '#/components/Text';
import { GallerySection } from './GallerySection';

// The bundler lists the folder, so new icons appear here automatically.
const files = require.context('../components/icons', true, /\/[A-Z]\w+\.tsx$/);
const icons = files.keys().flatMap((file) => Object.values(files<Record<string, Icon>>(file)));

// Lets a long name break before a capital letter.
const breakable = (name: string) => name.replace(/(?!^)[A-Z]/g, '\u200B$&');

/** Every icon with its name. */
export function IconGallery() {
  return (
    <GallerySection title="Icons">
      <Row flexWrap="wrap" rowGap={16}>
        {icons.map((Icon, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: bold icons share the names of the regular ones
          <Column key={index} width="25%" alignItems="center" gap={4} paddingHorizontal={2}>
            <Icon size={32} />
            <Text fontSize={9} color="subdued" textAlign="center">
              {breakable(Icon.iconName)}
            </Text>
          </Column>
        ))}
      </Row>
    </GallerySection>
  );
}
