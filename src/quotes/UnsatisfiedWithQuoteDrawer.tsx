import { Fragment, useEffect } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { TagsEdit } from '#/components/icons/TagsEdit';
import { TagsRemove } from '#/components/icons/TagsRemove';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { getNodesFromConnection } from '#/graphql/connections';
import { format } from '#/strings/StringTable';
import { UnsatisfiedWithQuoteDrawerStrings } from '#/strings/UnsatisfiedWithQuoteDrawerStrings';
import { useFacility_UnsatisfiedWithQuoteDrawer_GetWorkOrderEscalationsQuery } from './UnsatisfiedWithQuoteDrawer.generated';

/** What somebody can do about quotes that don't suit them. */
export enum UnsatisfiedWithQuoteOption {
  ChangeScope = 'CHANGE_SCOPE',
  Escalate = 'ESCALATE',
  RejectAll = 'REJECT_ALL',
}

type Props = {
  visible: boolean;
  onDismiss(): void;
  workOrderId: string;
  /** Whether the user may reject all quotes. */
  mayReject: boolean;
  onSelect(option: UnsatisfiedWithQuoteOption): void;
};

/** Asks how to go on with quotes that don't suit. Support that was asked for already isn't offered again. */
export function UnsatisfiedWithQuoteDrawer({ visible, onDismiss, workOrderId, mayReject, onSelect }: Props) {
  const { data, error, refetch } = useFacility_UnsatisfiedWithQuoteDrawer_GetWorkOrderEscalationsQuery({
    variables: { workOrderId },
    fetchPolicy: 'cache-and-network',
  });
  const [escalation] = getNodesFromConnection(data?.workOrderEscalations) ?? [];

  useEffect(() => {
    if (visible) refetch().catch(() => {});
  }, [visible]);

  const rows = [
    {
      option: UnsatisfiedWithQuoteOption.ChangeScope,
      label: UnsatisfiedWithQuoteDrawerStrings.changeScopeLabel,
      Icon: TagsEdit,
    },
    {
      option: UnsatisfiedWithQuoteOption.Escalate,
      label: UnsatisfiedWithQuoteDrawerStrings.escalateLabel,
      Icon: FlagPlain3,
      disabled: escalation !== undefined || !(data || error),
      description: escalation && (
        <Typography role="body-small" color="disabled">
          {format(
            UnsatisfiedWithQuoteDrawerStrings.escalatedOnLabel,
            formatTimestamp(escalation.createdAt, TimestampFormat.DATE),
          )}
        </Typography>
      ),
    },
    {
      option: UnsatisfiedWithQuoteOption.RejectAll,
      label: UnsatisfiedWithQuoteDrawerStrings.rejectAllLabel,
      Icon: TagsRemove,
      iconColor: 'critical' as const,
    },
  ];
  return (
    <BottomDrawer
      visible={visible}
      onDismiss={onDismiss}
      title={UnsatisfiedWithQuoteDrawerStrings.title}
      fixedHeight={false}
    >
      {rows
        .filter(({ option }) => mayReject || option !== UnsatisfiedWithQuoteOption.RejectAll)
        .map(({ option, ...row }) => (
          <Fragment key={option}>
            <DrawerListItem
              {...row}
              onPress={() => {
                onSelect(option);
                onDismiss();
              }}
            />
            <Divider />
          </Fragment>
        ))}
    </BottomDrawer>
  );
}
