import { Platform, StyleSheet } from 'react-native';
import MapView, { Marker } from 'react-native-maps';
import { settings } from '#/settings';

type Props = {
  /** Without a place, the map shows the phone's default region. */
  place: { latitude: number; longitude: number } | null;
  title: string;
};

/** The size of the visible area in degrees. */
const span = { latitudeDelta: 0.0222, longitudeDelta: 0.0121 };

const PhoneMap = ({ place, title }: Props) => (
  <MapView
    style={StyleSheet.absoluteFill}
    initialRegion={place ? { ...place, ...span } : undefined}
    rotateEnabled={false}
    scrollEnabled={false}
    zoomEnabled={false}
    pitchEnabled={false}
    zoomTapEnabled={false}
  >
    {place && <Marker coordinate={place} title={title} />}
  </MapView>
);

/** The phone's own map. On Android, it needs a key. */
export const phoneMap = Platform.OS !== 'android' || settings.hasAndroidMap ? PhoneMap : null;
