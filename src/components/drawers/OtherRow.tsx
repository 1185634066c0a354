import { NewWorkOrderFlowStrings } from '#/strings/NewWorkOrderFlowStrings';
import { QuestionCircle } from '../icons/QuestionCircle';
import { Divider } from '../layout/Divider';
import { DrawerListItem } from './DrawerListItem';

type Props = { text?: string; onPress(): void };

/** The last row of a list, for users who don't find what they are looking for. */
export const OtherRow = ({ text = NewWorkOrderFlowStrings.otherNotFound, onPress }: Props) => (
  <>
    <Divider />
    <DrawerListItem Icon={QuestionCircle} label={text} onPress={onPress} />
    <Divider />
  </>
);
