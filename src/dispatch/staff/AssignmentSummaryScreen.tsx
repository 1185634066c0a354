import { Button } from '#/components/Button';
import { MultipleNeutral2 } from '#/components/icons/MultipleNeutral2';
import { Card } from '#/components/layout/Card';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { PhotosCard } from '#/components/PhotosCard';
import { Typography } from '#/components/Typography';
import { formatPhoneNumber } from '#/formatting/phone';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { getFullName } from '#/session/getFullName';
import { useLocale } from '#/session/MeProvider';
import { TeamMemberAssignmentStrings as Strings } from '#/strings/TeamMemberAssignmentStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { type StaffMember, useAssignmentState } from './assignment';
import { WorkOrderDetailsCard } from './WorkOrderDetailsCard';

/** Shows the work order and the chosen staff member before the user submits the assignment. */
export function AssignmentSummaryScreen() {
  const { workOrder, assignedUser, assign, isAssigning } = useAssignmentState();
  return (
    <Screen navigationType="back">
      <ScreenScrollView>
        <ScreenTitle>{Strings.assignmentSummaryTitle}</ScreenTitle>
        <ScreenContent gap={16} disableBottomSafeAreaInset>
          {assignedUser && <StaffMemberCard member={assignedUser} />}
          <WorkOrderDetailsCard
            {...workOrder}
            isCallback={workOrder.isSuspectedCallback}
            additionalDetails={workOrder.description}
          />
          <PhotosCard photos={workOrder.images.map(({ url }) => url)} />
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame>
        <Button disabled={isAssigning} onPress={() => assignedUser && assign(assignedUser)}>
          {Strings.submitButtonLabel}
        </Button>
      </AnchoredFrame>
    </Screen>
  );
}

function StaffMemberCard({ member }: { member: StaffMember }) {
  const { surface } = useTheme().palette;
  const locale = useLocale();
  const phone = member.profile?.phone;
  return (
    <Card title={Strings.assignedToAStaffMemberLabel}>
      <Row gap={16}>
        <Column
          width={48}
          height={48}
          alignItems="center"
          justifyContent="center"
          backgroundColor={surface.decorative3Subdued}
        >
          <MultipleNeutral2 size={24} color="onDecorative3Subdued" />
        </Column>
        <Column flex={1} gap={4}>
          <Typography role="heading4">{getFullName(member)}</Typography>
          {phone && <Typography role="body-small">{formatPhoneNumber(phone, locale)}</Typography>}
          <Typography role="body-small">{member.email}</Typography>
        </Column>
      </Row>
    </Card>
  );
}
