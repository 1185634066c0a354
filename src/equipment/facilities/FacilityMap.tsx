import { StyleSheet, View } from 'react-native';
import { Path, Rect, Svg } from 'react-native-svg';
import { Pin } from '#/components/icons/Pin';
import { phoneMap as PhoneMap } from '#/platform/phoneMap';
import { useTheme } from '#/theme/ThemeProvider';

type Props = { lat?: number | null; lng?: number | null; title?: string };

/** A small map with a pin. It ignores touches, so that users can scroll the page with a finger on the map. */
export function FacilityMap({ lat, lng, title = '' }: Props) {
  const { surface, border } = useTheme().palette;
  const place = lat && lng ? { latitude: lat, longitude: lng } : null;
  return (
    <View
      accessible
      accessibilityRole="image"
      accessibilityLabel={`Map ${title}`.trim()}
      style={[styles.frame, { backgroundColor: surface.subdued, borderColor: border.subdued }]}
    >
      {PhoneMap ? <PhoneMap place={place} title={title} /> : <DrawnMap hasPlace={place !== null} />}
    </View>
  );
}

const streets =
  'M-10 34H410M-10 78H410M-10 122H410M62 -10V160M148 -10V160M236 -10V160M322 -10V160M-10 150L236 -20';
const river = 'M330 -10C300 40 380 70 350 110S300 150 330 170';

/** Draws invented streets, for platforms without a map. */
function DrawnMap({ hasPlace }: { hasPlace: boolean }) {
  const { surface } = useTheme().palette;
  return (
    <>
      <Svg width="100%" height="100%" viewBox="0 0 400 150" preserveAspectRatio="xMidYMid slice">
        <Rect x={154} y={84} width={76} height={32} rx={3} fill={surface.successSubdued} />
        <Path d={river} stroke={surface.highlightSubdued} strokeWidth={22} fill="none" />
        <Path d={streets} stroke={surface.default} strokeWidth={8} fill="none" />
      </Svg>
      {hasPlace && (
        <View style={styles.marker}>
          <Pin size={32} color="critical" />
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  frame: { height: 150, borderRadius: 8, borderWidth: 1, overflow: 'hidden', pointerEvents: 'none' },
  // The tip of the pin is in the middle.
  marker: { position: 'absolute', left: '50%', top: '50%', marginLeft: -16, marginTop: -32 },
});
