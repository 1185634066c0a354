import { Badge } from '#/components/Badge';
import { Divider } from '#/components/layout/Divider';
import { Spacer } from '#/components/layout/Spacer';
import { Typography } from '#/components/Typography';
import { BaseScreenSectionList, type Section } from '#/screen/BaseScreenSectionList';
import { Screen, ScreenTitle } from '#/screen/Screen';

const names = ['Today', 'This week', 'This month', 'Later', 'Some day'];

const sections: Section<string>[] = names.map((title, index) => ({
  title,
  titleExtra: index === 0 && <Badge label="3" color="critical" />,
  data: Array.from({ length: 12 }, (_, row) => `${title} ${row + 1}`),
}));

/** The sectioned list with its tabs. */
export function SectionsGallery() {
  return (
    <Screen navigationType="back">
      <BaseScreenSectionList
        headers={[<ScreenTitle key="title">Visits</ScreenTitle>, <Spacer key="space" size={24} />]}
        data={sections}
        showTabBar
        listSeparator={<Divider />}
        keyExtractor={({ item }) => item}
        renderItem={({ item }) => (
          <Typography role="body" style={{ paddingVertical: 16 }}>
            {item}
          </Typography>
        )}
      />
    </Screen>
  );
}
