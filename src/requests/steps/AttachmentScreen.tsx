import { Button } from '#/components/Button';
import { ImagesField } from '#/components/fields/ImagesField';
import { Typography } from '#/components/Typography';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { AttachmentsScreenString as Strings } from '#/strings/AttachmentsScreenString';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';

type Props = { onNext(): void };

/** Photos of the problem, if there are some. They are uploaded with the request. */
export function AttachmentScreen({ onNext }: Props) {
  const { formValues, setFormValues, loading } = useWorkOrderFormContext();
  const { images } = formValues;
  return (
    <Screen navigationType="back" background="content">
      <ScreenScrollView>
        <ScreenTitle>{Strings.title}</ScreenTitle>
        <ScreenContent gap={32} isLocked={loading}>
          <Typography role="body" color="subdued">
            {Strings.subtitle}
          </Typography>
          <ImagesField
            value={images}
            onChange={(images) => setFormValues((values) => ({ ...values, images }))}
          />
        </ScreenContent>
      </ScreenScrollView>
      <AnchoredFrame>
        <Button onPress={onNext}>{images.length ? Strings.nextButtonLabel : Strings.skipButtonLabel}</Button>
      </AnchoredFrame>
    </Screen>
  );
}
