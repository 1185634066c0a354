import { useWindowDimensions, View } from 'react-native';
import { InlineList } from '#/components/layout/InlineList';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { getWorkOrderStatusSubtitle, type StatusDetails } from './getWorkOrderStatusSubtitle';
import { getWorkOrderStatusDisplay } from './StatusHelper';
import { WorkOrderStatusIndicator } from './WorkOrderStatusIndicator';

/** Shows the status of a work order in one line. */
export function StatusView({ workOrder }: { workOrder: StatusDetails }) {
  const { fontScale } = useWindowDimensions();
  const subtitle = getWorkOrderStatusSubtitle(workOrder);
  return (
    <Row gap={8}>
      {/* As high as the first line of the text */}
      <View style={{ height: 20 * fontScale, justifyContent: 'center' }}>
        <WorkOrderStatusIndicator workOrder={workOrder} />
      </View>
      <View style={{ flex: 1 }}>
        <InlineList>
          {getWorkOrderStatusDisplay(workOrder)}
          {subtitle !== '' && (
            <Typography role="body-small" color="subdued">
              {subtitle}
            </Typography>
          )}
        </InlineList>
      </View>
    </Row>
  );
}
