import { Fragment, type ReactNode, useState } from 'react';
import { Text } from 'react-native';

/** Pressing "Reopen" closes the content and opens it again, as if the user had left the screen and returned. */
export function Reopenable({ children }: { children: ReactNode }) {
  const [openings, setOpenings] = useState(1);
  return (
    <>
      <Text onPress={() => setOpenings(openings + 1)}>Reopen</Text>
      <Fragment key={openings}>{children}</Fragment>
    </>
  );
}
