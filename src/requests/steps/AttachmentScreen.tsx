import { ImagesField } from '#/components/fields/ImagesField';
import { Typography } from '#/components/Typography';
import { EditorForm } from '#/screen/EditorForm';
import { Screen } from '#/screen/Screen';
import { AttachmentsScreenString as Strings } from '#/strings/AttachmentsScreenString';
import { useWorkOrderFormContext } from '#/workOrderForm/WorkOrderFormContextProvider';

type Props = { onNext(): void };

/** Lets the user add photos of the problem. They are uploaded when the user submits the request. */
export function AttachmentScreen({ onNext }: Props) {
  const { formValues, setFormValues, loading } = useWorkOrderFormContext();
  const { images } = formValues;
  return (
    <Screen navigationType="back" background="content">
      <EditorForm
        title={Strings.title}
        gap={32}
        isBusy={loading}
        submitLabel={images.length ? Strings.nextButtonLabel : Strings.skipButtonLabel}
        onSubmit={onNext}
      >
        <Typography role="body" color="subdued">
          {Strings.subtitle}
        </Typography>
        <ImagesField
          value={images}
          onChange={(images) => setFormValues((values) => ({ ...values, images }))}
        />
      </EditorForm>
    </Screen>
  );
}
