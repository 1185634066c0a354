import { View } from 'react-native';
import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { formatBarcode } from '#/formatting/formatBarcode';
import { AddEquipmentStrings } from '#/strings/AddEquipmentStrings';
import { useTheme } from '#/theme/ThemeProvider';
import { LoadingSpinner } from '../feedback/LoadingSpinner';
import { Close } from '../icons/Close';
import { QrCodeScan } from '../icons/QrCodeScan';
import { Column } from '../layout/Column';
import { Text } from '../Text';
import { TouchableOpacity } from '../Touchable';

type Props = {
  barcode?: string | null;
  /** Called when the user presses the empty field. */
  onPress(): void;
  onClearPressed(): void;
  loading?: boolean;
  /** Removes the button that clears the code. */
  disabled?: boolean;
  title?: string;
  trackingId?: string;
};

const defaultTitle = `${AddEquipmentStrings.barcode} *`;

/** Shows a scanned QR code or, if there is none, a button for scanning one. */
export function BarcodeInput({
  barcode,
  onPress,
  onClearPressed,
  loading = false,
  disabled = false,
  title = defaultTitle,
  trackingId,
}: Props) {
  const { surface, border } = useTheme().palette;
  const reportClick = useClickReport();
  const box = {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    minHeight: 62,
    paddingHorizontal: 16,
    // Keeps larger text away from the border.
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: border.default,
    backgroundColor: surface.default,
  } as const;

  const reportThen = (label: string, act: () => void) => () => {
    reportClick({ trackingId, elementType: ClickElementType.BUTTON, link: null, label, option: null });
    act();
  };

  const emptyContent = (
    <>
      <QrCodeScan size={24} color="subdued" />
      <Text fontSize={16} color="subdued" style={{ flex: 1 }}>
        {title}
      </Text>
    </>
  );

  if (loading) {
    return (
      <View style={box}>
        {emptyContent}
        <LoadingSpinner />
      </View>
    );
  }
  if (!barcode) {
    return (
      <TouchableOpacity accessibilityRole="button" onPress={reportThen(title, onPress)} style={box}>
        {emptyContent}
      </TouchableOpacity>
    );
  }
  return (
    <View style={box}>
      <QrCodeScan size={24} color="subdued" />
      <Column flex={1} gap={4}>
        <Text fontSize={13} color="subdued">
          {title}
        </Text>
        <Text fontSize={16} numberOfLines={1} ellipsizeMode="head" color={disabled ? 'disabled' : 'default'}>
          {formatBarcode(barcode)}
        </Text>
      </Column>
      {!disabled && (
        <TouchableOpacity
          accessibilityRole="button"
          accessibilityLabel={`Clear ${title}`}
          hitSlop={20}
          onPress={reportThen('Clear', onClearPressed)}
        >
          <Close size={18} color="subdued" />
        </TouchableOpacity>
      )}
    </View>
  );
}
