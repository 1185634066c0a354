import { View } from 'react-native';
import { StandardComponentStrings } from '#/strings/StandardComponentStrings';
import { Binocular } from '../icons/Binocular';
import { EmptyState } from './EmptyState';

type Props = { title?: string; description?: string };

/** Shown instead of a list if nothing was found. */
export const ListEmptyView = ({ title = StandardComponentStrings.listEmptyContent, description }: Props) => (
  <View style={{ flex: 1, justifyContent: 'center' }}>
    <EmptyState icon={Binocular} title={title} description={description} />
  </View>
);
