import { View } from 'react-native';
import { WorkOrderPhotosCardStrings } from '#/strings/WorkOrderPhotosCardStrings';
import { Card } from './layout/Card';
import { Row } from './layout/Row';
import { Photo } from './Photo';
import { Text } from './Text';

type Props = {
  /** The addresses of stored photos, or of photos on the device. */
  photos: readonly string[];
};

const halfGap = 4;

/** The photos of a problem. There are three in a row, so that the card takes little space on a long page. */
export const PhotosCard = ({ photos }: Props) => (
  <Card title={WorkOrderPhotosCardStrings.title}>
    {photos.length ? (
      <Row flexWrap="wrap" margin={-halfGap}>
        {photos.map((url, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a photo's address can change with each response
          <View key={index} style={{ width: '33.33%', aspectRatio: 1, padding: halfGap }}>
            <Photo
              url={url}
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
