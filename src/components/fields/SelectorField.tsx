import { Fragment, type ReactNode, useState } from 'react';
import { ScrollView, type StyleProp, type ViewStyle } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { BottomDrawer } from '../drawers/BottomDrawer';
import { DrawerListItem } from '../drawers/DrawerListItem';
import type { Icon } from '../icons/createIcon';
import { Divider } from '../layout/Divider';
import { TextOrView } from '../layout/TextOrView';
import { useBottomPadding } from '../layout/useBottomPadding';
import { Field } from './Field';
import { SelectorTrigger } from './SelectorTrigger';

type Props<Option> = {
  label: string;
  options: readonly Option[];
  value?: NoInfer<Option> | null;
  getOptionText(option: Option): ReactNode;
  onChange(option: NoInfer<Option>): void;
  getOptionDescription?(option: Option): ReactNode;
  getOptionIcon?(option: Option): Icon | undefined;
  shouldDisableOption?(option: Option): boolean;
  /** The heading of the drawer. Without it, the drawer has no close button either. */
  optionsTitle?: string;
  optionsDescription?: string;
  helperText?: string;
  Icon?: Icon;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  trackingId?: string;
};

/** A field for choosing one value of a short list, which opens in a drawer. */
export function SelectorField<Option>({
  label,
  options,
  value,
  getOptionText,
  onChange,
  getOptionDescription,
  getOptionIcon,
  shouldDisableOption,
  optionsTitle,
  optionsDescription,
  helperText,
  Icon,
  disabled = false,
  style,
  trackingId,
}: Props<Option>) {
  const [isOpen, setOpen] = useState(false);
  const reportClick = useClickReport();
  const bottomPadding = useBottomPadding();

  const choose = (option: Option) => {
    const text = getOptionText(option);
    reportClick({
      trackingId,
      elementType: ClickElementType.DROPDOWN_OPTION,
      link: null,
      label,
      option: typeof text === 'string' ? text : '',
    });
    onChange(option);
    setOpen(false);
  };

  return (
    <Field helperText={helperText} style={style}>
      <SelectorTrigger
        label={label}
        Icon={Icon}
        disabled={disabled}
        valueText={value ? getOptionText(value) : undefined}
        onPress={() => setOpen(true)}
      />
      <BottomDrawer
        visible={isOpen}
        onDismiss={() => setOpen(false)}
        title={optionsTitle}
        description={optionsDescription}
        disableBottomSafeAreaInset
      >
        <ScrollView
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ paddingBottom: bottomPadding }}
        >
          {options.map((option, index) => {
            const isDisabled = shouldDisableOption?.(option) ?? false;
            return (
              // biome-ignore lint/suspicious/noArrayIndexKey: options can have any type, and keep their order
              <Fragment key={index}>
                {index > 0 && <Divider />}
                <DrawerListItem
                  label={getOptionText(option)}
                  description={
                    getOptionDescription && (
                      <TextOrView role="label-small" color={isDisabled ? 'disabled' : 'default'}>
                        {getOptionDescription(option)}
                      </TextOrView>
                    )
                  }
                  Icon={getOptionIcon?.(option)}
                  disabled={isDisabled}
                  onPress={() => choose(option)}
                />
              </Fragment>
            );
          })}
        </ScrollView>
      </BottomDrawer>
    </Field>
  );
}
