import type { ReactNode } from 'react';
import { Button } from '#/components/Button';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { useRetry } from '#/components/feedback/useRetry';
import { Field } from '#/components/fields/Field';
import { Column } from '#/components/layout/Column';
import { Row } from '#/components/layout/Row';
import { ExceptionViewStrings } from '#/strings/ExceptionViewStrings';

type Props<Value> = {
  /** Shown above "Try again" after a failure. */
  label?: string;
  /** The helper text of the field. It is shown from the start, so that nothing below moves later. */
  helperText?: string;
  /** The result of the field's query. */
  result: { loading: boolean; refetch(): Promise<unknown> };
  value: Value | null | undefined;
  children(value: Value): ReactNode;
};

/**
 * Renders a field as soon as its options are loaded. Until then, it shows a spinner or, after a failure, "Try again".
 */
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
