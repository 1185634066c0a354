import { Children, type ReactNode } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { Text } from '../Text';
import { Row } from './Row';
import { TextOrView } from './TextOrView';

/**
 * Renders its children in lines, with bullets between them. Skips absent children. Each item has its bullet in front of
 * it. At the start of a line, the bullet lies beyond the left edge and is cut off. So no line begins or ends with a
 * bullet.
 */
export function InlineList({ children }: { children?: ReactNode }) {
  const bulletWidth = 14 * useWindowDimensions().fontScale;
  return (
    <View style={{ overflow: 'hidden' }}>
      <Row flexWrap="wrap" alignItems="center" marginLeft={-bulletWidth}>
        {Children.toArray(children).map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the items have no ids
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
