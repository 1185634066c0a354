import { Children, Fragment, type ReactNode } from 'react';
import { Row } from './Row';
import { Spacer } from './Spacer';
import { Text } from './Text';
import { TextOrView } from './TextOrView';

/** Its items in a line, with bullets between them. Absent items are left out. */
export function InlineList({ children }: { children?: ReactNode }) {
  return (
    <Row flexWrap="wrap" alignItems="center">
      {Children.toArray(children).map((item, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the items are named by their place
        <Fragment key={index}>
          {index > 0 && (
            <>
              <Spacer size={4} orientation="row" />
              <Text fontSize={13} color="disabled">
                •
              </Text>
              <Spacer size={4} orientation="row" />
            </>
          )}
          <TextOrView role="body-small">{item}</TextOrView>
        </Fragment>
      ))}
    </Row>
  );
}
