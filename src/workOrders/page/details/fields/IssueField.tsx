import { Fragment } from 'react';
import { Field } from '#/components/fields/Field';
import { ChevronRight } from '#/components/icons/ChevronRight';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { WorkOrderScreenStrings } from '#/strings/WorkOrderScreenStrings';
import { getProblem } from '#/workOrderForm/issue';
import type { WorkOrderOnPage } from '../../workOrderPage';
import { EditLink } from './EditLink';

export enum IssueFieldEnum {
  ISSUE = 'ISSUE',
  ISSUE_TITLE = 'ISSUE_TITLE',
}

type Props = {
  workOrder: WorkOrderOnPage;
  fieldType: IssueFieldEnum;
  onEdit(): void;
};

/** Shows the problem, either as its path through the issue tree or as the title describes it. */
export function IssueField({ workOrder, fieldType, onEdit }: Props) {
  const isTitle = fieldType === IssueFieldEnum.ISSUE_TITLE;
  const label = isTitle ? WorkOrderScreenStrings.issueTitle : WorkOrderScreenStrings.issue;
  return (
    <Field label={label} action={<EditLink field={label} workOrder={workOrder} onPress={onEdit} />}>
      {isTitle ? (
        <Typography role="body">{getProblem(workOrder.title)}</Typography>
      ) : (
        <IssuePath steps={workOrder.symptomDiscoveryPath ?? []} />
      )}
    </Field>
  );
}

function IssuePath({ steps }: { steps: readonly string[] }) {
  // A single step can contain several levels, such as "Leak > From the ceiling".
  const texts = steps.join('>').split('>');
  return (
    <Row flexWrap="wrap" alignItems="center" columnGap={4}>
      {texts.map((text, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: steps have no ids, and their order never changes
        <Fragment key={index}>
          {index > 0 && <ChevronRight size={20} color="highlight" />}
          <Typography role="body">{text}</Typography>
        </Fragment>
      ))}
    </Row>
  );
}
