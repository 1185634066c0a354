import { Fragment } from 'react';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { FlagPlain3 } from '#/components/icons/FlagPlain3';
import { TagsEdit } from '#/components/icons/TagsEdit';
import { TagsRemove } from '#/components/icons/TagsRemove';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import { formatTimestamp, TimestampFormat } from '#/formatting/dates';
import type { QuoteSetStatus } from '#/graphql/schema.generated';
import { format } from '#/strings/StringTable';
import { UnsatisfiedWithQuoteDrawerStrings as Strings } from '#/strings/UnsatisfiedWithQuoteDrawerStrings';

/** The options for quotes that don't suit the user. */
export enum UnsatisfiedWithQuoteOption {
  ChangeScope = 'CHANGE_SCOPE',
  Escalate = 'ESCALATE',
  RejectAll = 'REJECT_ALL',
}

const rows = {
  [UnsatisfiedWithQuoteOption.ChangeScope]: { label: Strings.changeScopeLabel, Icon: TagsEdit },
  [UnsatisfiedWithQuoteOption.Escalate]: { label: Strings.escalateLabel, Icon: FlagPlain3 },
  [UnsatisfiedWithQuoteOption.RejectAll]: {
    label: Strings.rejectAllLabel,
    Icon: TagsRemove,
    iconColor: 'critical',
  },
} as const;

type QuoteSet = { status: `${QuoteSetStatus}`; permissions: { reject: boolean } };

/** Returns the user's options. The scope of the work can't change anymore after the final decision about the quotes. */
export const getUnsatisfiedOptions = (
  { status, permissions }: QuoteSet,
  canEscalate: boolean,
): UnsatisfiedWithQuoteOption[] => [
  ...(status === 'PRESENTED' || status === 'SELECTED' ? [UnsatisfiedWithQuoteOption.ChangeScope] : []),
  ...(canEscalate ? [UnsatisfiedWithQuoteOption.Escalate] : []),
  ...(permissions.reject ? [UnsatisfiedWithQuoteOption.RejectAll] : []),
];

type Props = {
  visible: boolean;
  onDismiss(): void;
  options: readonly UnsatisfiedWithQuoteOption[];
  /** The time of the open support request, if there is one. The user can't send another one. */
  escalatedAt: string | undefined;
  onSelect(option: UnsatisfiedWithQuoteOption): void;
};

/** Lets the user choose what to do about quotes that don't suit. */
export function UnsatisfiedWithQuoteDrawer({ visible, onDismiss, options, escalatedAt, onSelect }: Props) {
  const escalation = escalatedAt && {
    disabled: true,
    description: (
      <Typography role="body-small" color="disabled">
        {format(Strings.escalatedOnLabel, formatTimestamp(escalatedAt, TimestampFormat.DATE))}
      </Typography>
    ),
  };
  return (
    <BottomDrawer visible={visible} onDismiss={onDismiss} title={Strings.title} fixedHeight={false}>
      {options.map((option) => (
        <Fragment key={option}>
          <DrawerListItem
            {...rows[option]}
            {...(option === UnsatisfiedWithQuoteOption.Escalate && escalation)}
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
