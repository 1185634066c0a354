import { ClickElementType } from '#/analytics/events';
import { useClickReport } from '#/analytics/useClickReport';
import { cleanPhoneNumberForSMS } from '#/formatting/phone';
import { openLink } from '#/platform/openLink';
import { useShadows } from '#/theme/shadows';
import { useTheme } from '#/theme/ThemeProvider';
import { ConversationChat1 } from './icons/ConversationChat1';
import { Envelope } from './icons/Envelope';
import { Phone } from './icons/Phone';
import { formatPhoneLink } from './links';
import { TouchableOpacity } from './Touchable';
import { slopAround } from './touchArea';

const ways = {
  phone: { Icon: Phone, label: 'Call', format: formatPhoneLink },
  email: { Icon: Envelope, label: 'Email', format: (address: string) => `mailto:${address}` },
  sms: { Icon: ConversationChat1, label: 'Text', format: cleanPhoneNumberForSMS },
};

type Props = {
  variant: keyof typeof ways;
  /** A phone number in any form, or an e-mail address. */
  link: string;
  /** Called before the phone or message app opens. */
  onPress?(): void;
};

const size = 42;

/** A round button that calls someone or starts a message to them. */
export function ContactButton({ variant, link, onPress }: Props) {
  const { surface, border } = useTheme().palette;
  const { makeShadow } = useShadows();
  const reportClick = useClickReport();
  const { Icon, label, format } = ways[variant];
  const address = format(link);

  const press = () => {
    onPress?.();
    openLink(address);
    reportClick({
      trackingId: `contact_${variant}_button`,
      elementType: ClickElementType.BUTTON,
      link: address,
      label: variant,
      option: null,
    });
  };

  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={label}
      hitSlop={slopAround(size)}
      onPress={press}
      style={[
        {
          width: size,
          height: size,
          alignItems: 'center',
          justifyContent: 'center',
          borderWidth: 1,
          borderRadius: size / 2,
          borderColor: border.subdued,
          backgroundColor: surface.default,
        },
        makeShadow(1),
      ]}
    >
      <Icon size={20} color="interactive" />
    </TouchableOpacity>
  );
}
