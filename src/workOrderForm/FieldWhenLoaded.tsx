import type { ReactNode } from 'react';
import { Button } from '#/components/Button';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { useRetry } from '#/components/feedback/useRetry';
import { Field } from '#/components/fields/Field';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';

type Props<Value> = {
  /** Says what could not be loaded. */
  label?: string;
  /** Keeps the place of the field's own, so that nothing below moves when it comes. */
  helperText?: string;
  /** What the accessor of the field's query returns. */
  result: { loading: boolean; refetch(): Promise<unknown> };
  value: Value | null | undefined;
  children(value: Value): ReactNode;
};

/** A field whose choices come from the service. Until they are there, it says how the wait goes. */
export function FieldWhenLoaded<Value>({ label, helperText, result, value, children }: Props<Value>) {
  const { retry, isTrying } = useRetry(result.refetch);
  if (value != null) return children(value);

  const isLoading = result.loading || isTrying;
  return (
    <Field label={isLoading ? undefined : label} helperText={helperText}>
      <Column minHeight={62} alignItems="center" justifyContent="center">
        {isLoading ? (
          <LoadingSpinner size="small" />
        ) : (
          <Row>
            <Button kind="text" width="small" onPress={retry}>
              {ExceptionViewStrings.errorRetryButtonText}
            </Button>
          </Row>
        )}
      </Column>
    </Field>
  );
}
