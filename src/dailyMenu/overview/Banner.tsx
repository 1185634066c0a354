import { StyleSheet, View } from 'react-native';
import { Defs, LinearGradient, Path, Rect, Stop, Svg } from 'react-native-svg';
import { Typography } from '#/components/Typography';
import { DailyMenuStrings } from '#/strings/DailyMenuStrings';
import { format } from '#/strings/StringTable';
import { DailyMenuStrings as SharedStrings } from '#/strings/shared/DailyMenuStrings';
import { Color } from '#/theme/legacy';

type Props = {
  userFirstName: string;
  /** Undefined until it is known. */
  hasRemainingTasks: boolean | undefined;
};

const busy = {
  gradient: ['#C15818', '#EAA030'],
  hexagons: Color.Orange300,
  subtitle: DailyMenuStrings.bannerTasksRemainingSubtitle,
};
const idle = {
  gradient: ['#6248C5', '#9780EB'],
  hexagons: Color.Purple200,
  subtitle: DailyMenuStrings.noTasksRemainingSubtitle,
};

/** Greets the user, and says whether there is anything to do. */
export function Banner({ userFirstName, hasRemainingTasks }: Props) {
  const { gradient, hexagons, subtitle } = hasRemainingTasks ? busy : idle;
  return (
    <View style={styles.banner}>
      {/* If the picture itself were absolute, phones would subtract the banner's padding from its 100 %. */}
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width="100%" height="100%">
          <Defs>
            <LinearGradient
              id="welcome"
              gradientUnits="userSpaceOnUse"
              x1="76"
              y1="188"
              x2="223.661"
              y2="56.3258"
            >
              <Stop offset="0" stopColor={gradient[0]} />
              <Stop offset="1" stopColor={gradient[1]} />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height="100%" fill="url(#welcome)" />
        </Svg>
      </View>
      <Svg aria-hidden style={styles.hexagons} width={215} height={48} viewBox="0 0 215 48">
        <Path
          d="M24 0h48l24 42-24 42H24L0 42zM110-38h44l22 38-22 38h-44L88 0zM180 6h38l19 33-19 33h-38l-19-33z"
          fill={hexagons}
          opacity={0.4}
        />
      </Svg>
      <Typography role="heading1" color="onHighlight" accessibilityRole="header">
        {format(SharedStrings.bannerTitle, userFirstName)}
      </Typography>
      <Typography role="body-small" color="onHighlight">
        {hasRemainingTasks === undefined ? ' ' : subtitle}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { paddingVertical: 32, paddingHorizontal: 24, borderRadius: 8, overflow: 'hidden' },
  hexagons: { position: 'absolute', right: 0, bottom: 0 },
});
