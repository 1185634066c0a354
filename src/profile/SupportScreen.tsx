import { CardButton } from '#/components/CardButton';
import { AppWindowQuestion } from '#/components/icons/AppWindowQuestion';
import { ConversationText } from '#/components/icons/ConversationText';
import { Row } from '#/components/layout/Row';
import { Typography } from '#/components/Typography';
import { openLink } from '#/platform/openLink';
import { supportChat } from '#/platform/supportChat';
import { Screen, ScreenContent, ScreenScrollView, ScreenTitle } from '#/screen/Screen';
import { settings } from '#/settings';
import { SupportScreenStrings } from '#/strings/SupportScreenStrings';

const options = [
  { text: SupportScreenStrings.chat, Icon: ConversationText, open: () => supportChat.show() },
  {
    text: SupportScreenStrings.helpCenter,
    Icon: AppWindowQuestion,
    open: () => void openLink(settings.helpBaseUrl),
  },
];

export function SupportScreen() {
  return (
    <Screen navigationType="back">
      <ScreenScrollView>
        <ScreenTitle>{SupportScreenStrings.title}</ScreenTitle>
        <ScreenContent gap={16}>
          <Typography role="body" color="subdued">
            {SupportScreenStrings.description}
          </Typography>
          {options.map(({ text, Icon, open }) => (
            <CardButton key={text} onPress={open}>
              <Row alignItems="center" gap={16}>
                <Icon size={24} color="highlight" />
                <Typography role="body">{text}</Typography>
              </Row>
            </CardButton>
          ))}
        </ScreenContent>
      </ScreenScrollView>
    </Screen>
  );
}
