import { WorkOrderPhotosCardStrings } from '#/strings/WorkOrderPhotosCardStrings';
import { ImageGridList } from './ImageGridList';
import { Card } from './layout/Card';
import { Text } from './Text';

type Props = {
  /** Addresses, of stored photos or of some on the device. */
  photos: readonly string[];
};

/** The photos of a problem, to look at. */
export const PhotosCard = ({ photos }: Props) => (
  <Card title={WorkOrderPhotosCardStrings.title}>
    {photos.length ? <ImageGridList images={photos.map((url) => ({ url }))} /> : <Text fontSize={16}>—</Text>}
  </Card>
);
