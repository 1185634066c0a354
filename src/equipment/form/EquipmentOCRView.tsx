import { Button } from '#/components/Button';
import { LoadingSpinner } from '#/components/feedback/LoadingSpinner';
import { IconWithCircle } from '#/components/IconWithCircle';
import { AISparkles } from '#/components/icons/AISparkles';
import { Camera1 } from '#/components/icons/Camera1';
import { Column } from '#/components/layout/Column';
import { Divider } from '#/components/layout/Divider';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { EquipmentOCRStrings } from '#/strings/EquipmentOCRStrings';
import { useTheme } from '#/theme/ThemeProvider';
import type { TagReading } from './useEquipmentOCR';

type Props = {
  modelNumber: string;
  serialNumber: string;
  equipmentOcrResult?: TagReading;
  loading: boolean;
  setModelSerialNumbers(modelNumber: string, serialNumber: string): void;
};

/** Shows the numbers that were read from the photo of the model tag. A button copies them into the form. */
export function EquipmentOCRView({
  modelNumber,
  serialNumber,
  equipmentOcrResult,
  loading,
  setModelSerialNumbers,
}: Props) {
  const { surface, border } = useTheme().palette;

  if (loading) {
    return (
      <Column alignItems="center" gap={8} padding={16} borderRadius={8} backgroundColor={surface.default}>
        <LoadingSpinner size="large" />
        <Typography role="body-small" color="subdued" textAlign="center">
          {EquipmentOCRStrings.loadingText}
        </Typography>
      </Column>
    );
  }
  if (!equipmentOcrResult) return null;

  const { helpfulSuggestion } = equipmentOcrResult;
  const modelNo = equipmentOcrResult.modelNo ?? '';
  const serialNo = equipmentOcrResult.serialNo ?? '';

  if (!modelNo && !serialNo) {
    return (
      <Column alignItems="center" gap={8} padding={16}>
        <IconWithCircle Icon={Camera1} circleSize={60} iconSize={24} />
        <Typography role="body-small-bold" color="subdued">
          {EquipmentOCRStrings.noDataTitle}
        </Typography>
        <Typography role="body-small" color="subdued" textAlign="center">
          {helpfulSuggestion || EquipmentOCRStrings.noData}
        </Typography>
      </Column>
    );
  }

  return (
    <Column gap={16} padding={16} borderWidth={1} borderRadius={8} borderColor={border.default}>
      <Row alignItems="center" gap={8}>
        <AISparkles size={20} />
        <Typography role="body-bold">{EquipmentOCRStrings.title}</Typography>
      </Row>
      {helpfulSuggestion ? (
        <Column>
          <Typography role="body-bold">{EquipmentOCRStrings.imageUnclear}</Typography>
          <Typography role="body">{helpfulSuggestion}</Typography>
          <Divider marginVertical={20} />
        </Column>
      ) : null}
      <ReadNumber label={EquipmentOCRStrings.modelNumber} value={modelNo} />
      <ReadNumber label={EquipmentOCRStrings.serialNumber} value={serialNo} />
      <Button
        kind="outlined"
        width="small"
        fontSize="small"
        disabled={modelNumber === modelNo && serialNumber === serialNo}
        onPress={() => setModelSerialNumbers(modelNo, serialNo)}
      >
        {EquipmentOCRStrings.apply}
      </Button>
    </Column>
  );
}

const ReadNumber = ({ label, value }: { label: string; value: string }) => (
  <Row justifyContent="space-between" gap={16}>
    <Typography role="body-bold">{label}</Typography>
    <Column flexShrink={1}>
      <Typography role="body">{value}</Typography>
    </Column>
  </Row>
);
