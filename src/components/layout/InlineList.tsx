import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '../Text';
import { Row } from './Row';
import { TextOrView } from './TextOrView';

const bulletWidth = 14;

/**
 * Its items in a line, with bullets between them. Absent items are left out. Each item brings the bullet before
 * it, and the first of a line hides its own beyond the edge: so no line ends or begins with one.
 */
export function InlineList({ children }: { children?: ReactNode }) {
  return (
    <View style={{ overflow: 'hidden' }}>
      <Row flexWrap="wrap" alignItems="center" marginLeft={-bulletWidth}>
        {Children.toArray(children).map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the items are named by their place
          <Row key={index} alignItems="center" maxWidth="100%">
            <View aria-hidden style={{ width: bulletWidth, alignItems: 'center' }}>
              {index > 0 && (
                <Text fontSize={13} color="disabled">
                  •
                </Text>
              )}
            </View>
            <TextOrView role="body-small">{item}</TextOrView>
          </Row>
        ))}
      </Row>
    </View>
  );
}
