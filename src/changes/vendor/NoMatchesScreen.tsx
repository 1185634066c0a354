import { Button } from '#/components/Button';
import { IconWithCircle } from '#/components/IconWithCircle';
import { NetworkSearch } from '#/components/icons/NetworkSearch';
import { Card } from '#/components/layout/Card';
import { Typography } from '#/components/Typography';
import { AnchoredFrame } from '#/screen/AnchoredFrame';
import { Screen, ScreenContent, ScreenScrollView } from '#/screen/Screen';
import { NoMatchesScreenStrings as Strings } from '#/strings/NoMatchesScreenStrings';

/** Tells the user that there is no vendor to choose. */
export const NoMatchesScreen = ({ onConfirm }: { onConfirm(): void }) => (
  <Screen navigationType="back">
    <ScreenScrollView>
      <ScreenContent disableBottomSafeAreaInset>
        <Card style={{ alignItems: 'center', paddingVertical: 48 }}>
          <IconWithCircle Icon={NetworkSearch} color="highlight" circleSize={72} iconSize={32} />
          <Typography role="heading3" accessibilityRole="header" style={{ textAlign: 'center' }}>
            {Strings.title}
          </Typography>
        </Card>
      </ScreenContent>
    </ScreenScrollView>
    <AnchoredFrame filled={false}>
      <Button onPress={onConfirm}>{Strings.confirmLabel}</Button>
    </AnchoredFrame>
  </Screen>
);
