import { NewWorkOrderFlowStrings } from '#/strings/NewWorkOrderFlowStrings';
import { QuestionCircle } from '../icons/QuestionCircle';
import { Divider } from '../layout/Divider';
import { DrawerListItem } from './DrawerListItem';

type Props = { text?: string; onPress(): void };

/** Ends a list for those who don't find what they look for in it. */
export const OtherRow = ({ text = NewWorkOrderFlowStrings.otherNotFound, onPress }: Props) => (
  <>
    <Divider />
    <DrawerListItem Icon={QuestionCircle} label={text} onPress={onPress} />
    <Divider />
  </>
);
