import { Field } from '#/components/fields/Field';
import { Card } from '#/components/layout/Card';
import { convertToHours, formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { useUtilityScreens } from '#/navigation/useUtilityScreens';
import { ImageGridList } from '#/screen/ImageGridList';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { getFullName } from '#/session/getFullName';
import { CompletedWorkScreenStrings as Strings } from '#/strings/CompletedWorkScreenStrings';
import { format } from '#/strings/StringTable';

type InternalRequest = {
  closedBy: { firstName: string; lastName: string } | null;
  closedAt: string | null;
  completion: {
    /** In seconds. */
    duration: number | null;
    cost: string | null;
    additionalNotes: string | null;
    photos: { photo: string }[];
  } | null;
};

type Props = { workOrder: { internalRequest: InternalRequest | null } };

/** Returns the duration in hours. Leaves out durations of a few minutes, because they say nothing. */
function formatHours(duration: number): string | undefined {
  const hours = convertToHours(duration);
  return hours && hours > 0.1 ? format(Strings.hours, hours) : undefined;
}

/** Shows what the organization's own staff has reported about the completed work. */
export function CompletedWorkScreen({ workOrder: { internalRequest } }: Props) {
  const { showImage } = useUtilityScreens();
  const { closedBy, closedAt, completion } = internalRequest ?? {};

  return (
    <Screen navigationType="back">
      <ScreenScrollView>
        <ScreenTitle>{Strings.title}</ScreenTitle>
        {internalRequest && (
          <ScreenContent gap={32}>
            <Card title={Strings.notes}>
              {closedBy && <Field label={Strings.completedBy}>{getFullName(closedBy)}</Field>}
              {closedAt && (
                <Field label={Strings.completionDate}>
                  {formatTimestamp(closedAt, TimestampFormat.DATE)}
                </Field>
              )}
              {completion?.duration ? (
                <Field label={Strings.workDuration}>{formatHours(completion.duration)}</Field>
              ) : null}
              <Field label={Strings.amountSpent}>{completion?.cost}</Field>
              <Field label={Strings.additionalNotes}>{completion?.additionalNotes}</Field>
            </Card>
            {completion && completion.photos.length > 0 && (
              <Card title={Strings.photos}>
                <ImageGridList
                  images={completion.photos.map(({ photo }) => ({ url: photo }))}
                  onImagePressed={({ url }) => showImage({ image: url })}
                />
              </Card>
            )}
          </ScreenContent>
        )}
      </ScreenScrollView>
    </Screen>
  );
}
