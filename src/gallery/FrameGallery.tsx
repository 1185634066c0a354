import { type NavigationProp, type ParamListBase, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { Button } from '#/components/Button';
import { BottomDrawer } from '#/components/drawers/BottomDrawer';
import { BottomDrawerMessage } from '#/components/drawers/BottomDrawerMessage';
import { DrawerListItem } from '#/components/drawers/DrawerListItem';
import { LoaderOverlay } from '#/components/feedback/LoaderOverlay';
import { useToast } from '#/components/feedback/ToastProvider';
import { DateField } from '#/components/fields/DateField';
import { SelectorField } from '#/components/fields/SelectorField';
import { SelectorTrigger } from '#/components/fields/SelectorTrigger';
import { TextAreaField } from '#/components/fields/TextAreaField';
import { TextField } from '#/components/fields/TextField';
import { AlarmBell } from '#/components/icons/AlarmBell';
import { AlertTriangle } from '#/components/icons/AlertTriangle';
import { InformationCircle } from '#/components/icons/InformationCircle';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Typography } from '#/components/Typography';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenFlatList, ScreenHeader, ScreenTitle } from '#/screen/Screen';
import { GallerySection } from './GallerySection';

const rows = Array.from({ length: 500 }, (_, index) => ({ id: `row-${index + 1}`, number: index + 1 }));

/** A screen with all parts of the frame, and with the layers above screens. */
export function FrameGallery() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  const [refetchCount, setRefetchCount] = useState(0);
  const [result] = useState(() => ({
    async refetch() {
      await new Promise((resolve) => setTimeout(resolve, 500));
      setRefetchCount((count) => count + 1);
    },
  }));

  const openCopy = () =>
    navigation.dispatch({ type: 'PUSH', payload: { name: 'Gallery', params: { page: 'frame' } } });

  return (
    <Screen
      background="content"
      navigationType="back"
      queryResultsToRefresh={[result]}
      action={
        <Button kind="text" width="small" fontSize="small" onPress={openCopy}>
          Another
        </Button>
      }
    >
      <ScreenFlatList
        headers={[
          <ScreenTitle key="title">Walk-in fridge doesn’t hold its temperature</ScreenTitle>,
          <Form key="form" />,
          <Toasts key="toasts" />,
          <Drawers key="drawers" />,
          <ScreenHeader key="header">
            <Column padding={24}>
              <Typography role="heading3">Refetched {refetchCount} times</Typography>
            </Column>
          </ScreenHeader>,
        ]}
        data={rows}
        keyExtractor={(row) => row.id}
        ItemSeparatorComponent={Divider}
        renderItem={({ item }) => (
          <Column paddingHorizontal={24} paddingVertical={16}>
            <Typography role="body">Row {item.number}</Typography>
            <Typography role="body-small" color="subdued">
              Compressor, condenser and door seal
            </Typography>
          </Column>
        )}
      />
      <AnchoredFrame>
        <Button>Submit</Button>
      </AnchoredFrame>
    </Screen>
  );
}

const priorities = [
  { name: 'Emergency', description: 'Within four hours', Icon: AlertTriangle },
  { name: 'Urgent', description: 'Within a day', Icon: AlarmBell },
  { name: 'Standard', description: 'Not offered at this facility', disabled: true },
];

function Form() {
  const [name, setName] = useState('');
  const [priority, setPriority] = useState<(typeof priorities)[number]>();
  const noop = () => {};
  return (
    <GallerySection title="Form">
      <TextField label="Name" value={name} onChange={setName} />
      <SelectorField
        label="Priority"
        optionsTitle="How urgent is it?"
        optionsDescription="The visit is planned accordingly."
        helperText="You can change it later"
        options={priorities}
        value={priority}
        getOptionText={(option) => option.name}
        getOptionDescription={(option) => option.description}
        getOptionIcon={(option) => option.Icon}
        shouldDisableOption={(option) => Boolean(option.disabled)}
        onChange={setPriority}
      />
      <SelectorTrigger label="With an icon" Icon={AlarmBell} onPress={noop} />
      <SelectorTrigger label="With an icon and a value" Icon={AlarmBell} valueText="Bell" onPress={noop} />
      <SelectorTrigger label="With an error" hasError onPress={noop} />
      <SelectorTrigger label="Disabled" valueText="Fixed" disabled onPress={noop} />
    </GallerySection>
  );
}

function Toasts() {
  const { showToast } = useToast();
  return (
    <GallerySection title="Toasts">
      <Button kind="outlined" onPress={() => showToast('An information')}>
        Info
      </Button>
      <Button kind="outlined" onPress={() => showToast('It is saved', { variant: 'success' })}>
        Success
      </Button>
      <Button
        kind="outlined"
        onPress={() =>
          showToast('This warning is so long that its button needs a line of its own', {
            variant: 'warning',
            duration: null,
          })
        }
      >
        Warning that stays
      </Button>
      <Button
        kind="outlined"
        onPress={() => showToast('It failed', { variant: 'critical', actionLabel: 'RETRY' })}
      >
        Critical with an action
      </Button>
    </GallerySection>
  );
}

type DrawerName = 'choices' | 'message' | 'form';

function Drawers() {
  const { showToast } = useToast();
  const [open, setOpen] = useState<DrawerName>();
  const [isBlocked, setBlocked] = useState(false);
  const [date, setDate] = useState<Date | null>(null);
  const [isPicking, setPicking] = useState(false);
  const [reason, setReason] = useState('');
  const close = () => setOpen(undefined);

  const block = () => {
    setBlocked(true);
    setTimeout(() => setBlocked(false), 1500);
  };
  return (
    <GallerySection title="Drawers">
      <Button kind="outlined" onPress={() => setOpen('choices')}>
        Choices
      </Button>
      <Button kind="outlined" onPress={() => setOpen('message')}>
        Message
      </Button>
      <Button kind="outlined" onPress={() => setOpen('form')}>
        Form in a drawer
      </Button>

      <BottomDrawer
        visible={open === 'choices'}
        onDismiss={close}
        title="What would you like to do?"
        description="Each row is in another state."
        fixedHeight={false}
      >
        <DrawerListItem label="Plain" onPress={() => setOpen('message')} />
        <DrawerListItem label="With an icon" Icon={InformationCircle} iconColor="interactive" />
        <DrawerListItem label="Selected" description="And with a description" isSelected />
        <DrawerListItem label="With more inside" hasChildren />
        <DrawerListItem label="From inside another" subnavItem />
        <DrawerListItem label="Disabled" Icon={AlarmBell} disabled />
      </BottomDrawer>

      <BottomDrawerMessage
        visible={open === 'message'}
        onDismiss={close}
        Icon={AlertTriangle}
        iconColor="critical"
        title="Cancel this work order?"
        description="The vendor will be told, and the visit is called off."
        primaryActionLabel="Cancel work order"
        primaryActionColor="critical"
        onPressPrimaryAction={() =>
          showToast('The vendor can’t be reached', { variant: 'critical', duration: null })
        }
        secondaryActionLabel="Keep it"
        onPressSecondaryAction={close}
      >
        <TextAreaField label="Reason" value={reason} onChange={setReason} />
      </BottomDrawerMessage>

      <BottomDrawer visible={open === 'form'} onDismiss={close} title="Put it off" disableBottomSafeAreaInset>
        <Column flex={1} padding={24} gap={16}>
          <SelectorField
            label="Reason"
            optionsTitle="Why?"
            options={['No access', 'No parts']}
            value={reason}
            getOptionText={(option) => option}
            onChange={setReason}
          />
          <DateField
            fieldName="Until"
            date={date}
            calendarVisible={isPicking}
            onPress={() => setPicking(true)}
            onChange={(date) => {
              setDate(date);
              setPicking(false);
            }}
            onDismiss={() => setPicking(false)}
            onClearPress={() => setDate(null)}
          />
        </Column>
        <AnchoredFrame>
          <Button onPress={block}>Save</Button>
        </AnchoredFrame>
        {isBlocked && <LoaderOverlay />}
      </BottomDrawer>
    </GallerySection>
  );
}
