import type { StyleProp, ViewStyle } from 'react-native';
import { getFullName } from '#/session/getFullName';
import { Avatar, type AvatarUser } from './Avatar';
import { Row } from './layout/Row';
import { Spacer } from './layout/Spacer';
import { Text } from './Text';

type Props = { user?: AvatarUser | null; style?: StyleProp<ViewStyle> };

export function User({ user, style }: Props) {
  return (
    <Row alignItems="center" style={style}>
      <Avatar user={user} size={24} />
      <Spacer size={8} orientation="row" />
      <Text fontSize={16}>{getFullName(user)}</Text>
    </Row>
  );
}
