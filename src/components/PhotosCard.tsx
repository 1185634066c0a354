import { Image, View } from 'react-native';
import { WorkOrderPhotosCardStrings } from '#/strings/WorkOrderPhotosCardStrings';
import { Card } from './layout/Card';
import { Row } from './layout/Row';
import { Text } from './Text';

type Props = {
  /** Addresses, of stored photos or of some on the device. */
  photos: readonly string[];
};

const halfGap = 4;

/** The photos of a problem, three in a row, so that the card stays small on a page with more to read. */
export const PhotosCard = ({ photos }: Props) => (
  <Card title={WorkOrderPhotosCardStrings.title}>
    {photos.length ? (
      <Row flexWrap="wrap" margin={-halfGap}>
        {photos.map((uri, index) => (
          <View key={uri} style={{ width: '33.33%', aspectRatio: 1, padding: halfGap }}>
            <Image
              source={{ uri }}
              resizeMode="cover"
              resizeMethod="resize"
              accessible
              accessibilityLabel={`Photo ${index + 1}`}
              style={{ flex: 1, borderRadius: 8 }}
            />
          </View>
        ))}
      </Row>
    ) : (
      <Text fontSize={16}>—</Text>
    )}
  </Card>
);
