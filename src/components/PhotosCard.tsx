import { View } from 'react-native';
import { WorkOrderPhotosCardStrings } from '#/strings/WorkOrderPhotosCardStrings';
import { Card } from './layout/Card';
import { Row } from './layout/Row';
import { Photo } from './Photo';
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
        {photos.map((url, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the address of a photo may be another one next time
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
