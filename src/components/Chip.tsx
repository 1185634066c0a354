import {
  colorFamilies,
  type FamilyColor,
  type FamilyRoles,
  highlightFamily,
  neutralFamily,
  warningFamily,
} from '#/theme/colorFamilies';
import { useTheme } from '#/theme/ThemeProvider';
import type { Palette } from '#/theme/theme';
import type { Icon } from './icons/createIcon';
import { Row } from './layout/Row';
import { Typography } from './Typography';

export type ChipColor = FamilyColor | 'highlight2' | 'critical2' | 'default2';

type Look = Pick<FamilyRoles, 'surface' | 'content'> & {
  /** Only if the border's colour differs from the background. */
  getBorder?(palette: Palette): string;
};

const neutral: Look = { ...neutralFamily, getBorder: ({ surface }) => surface.secondary };

const looks: Partial<Record<ChipColor, Look>> = {
  ...colorFamilies,
  warning: warningFamily,
  highlight: { ...highlightFamily, getBorder: ({ border }) => border.highlightSubdued },
  highlight2: { surface: 'highlight2', content: 'onPrimary' },
  critical2: { ...colorFamilies.critical, getBorder: ({ border }) => border.critical },
  subdued: { surface: 'default', content: 'subdued', getBorder: ({ icon }) => icon.subdued },
  default2: { surface: 'default', content: 'default', getBorder: ({ icon }) => icon.default },
};

type Props = {
  icon?: Icon;
  label: string | number;
  color?: ChipColor;
  variant?: 'filled' | 'outlined' | 'filledOutlined';
};

/** A pill with a label. It is as wide as its content. */
export function Chip({ icon: Icon, label, color = 'default', variant = 'filled' }: Props) {
  const { palette } = useTheme();
  const { surface, content, getBorder } = looks[color] ?? neutral;
  const background = palette.surface[surface];
  const outlined = variant === 'outlined';
  return (
    <Row
      alignSelf="flex-start"
      maxWidth="100%"
      alignItems="center"
      gap={8}
      paddingVertical={4}
      paddingHorizontal={12}
      borderRadius={12}
      backgroundColor={outlined ? undefined : background}
      borderWidth={variant === 'filled' ? 0 : 1}
      borderColor={getBorder?.(palette) ?? background}
    >
      {Icon && <Icon size={13} color={outlined ? 'default' : content} />}
      <Typography
        role={outlined ? 'label-enclosed' : 'label-enclosed-bold'}
        color={outlined ? 'default' : content}
      >
        {label}
      </Typography>
    </Row>
  );
}
