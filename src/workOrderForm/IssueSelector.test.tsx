import { fireEvent, screen, within } from '@testing-library/react-native';
import { ServiceCategory } from '#/graphql/schema.generated';
import { renderPart } from '#/testing/renderPart';
import { IssueSelector } from './IssueSelector';
import { getCategorySymptomsTree } from './issueTree';

const node = (id: string, parent: string | null, symptoms: string[] = []) => ({
  id,
  name: id,
  parent: parent === null ? null : { id: parent },
  symptoms: symptoms.map((description) => ({ id: description, description })),
});

const tree = getCategorySymptomsTree([
  node('Top', null),
  node('Pipe', 'Top', ['Pipe leaks', 'Pipe rattles']),
  node('Tap', 'Top', ['Tap leaks']),
]);

test('search results stay visible after a choice, and the chosen one is selected', () => {
  const selectIssue = jest.fn();
  renderPart(
    <IssueSelector
      visible
      tree={tree}
      categoryKey={ServiceCategory.Plumbing}
      selectIssue={selectIssue}
      onDismiss={() => {}}
    />,
  );
  const getHits = (selected: boolean) =>
    screen
      .queryAllByRole('button', { name: /leaks|rattles/, selected })
      .map((row) => within(row).getByText(/leaks|rattles/).props.children);

  fireEvent.changeText(screen.getByPlaceholderText('Search'), 'leaks');
  fireEvent.press(screen.getByText('Tap leaks'));
  expect(selectIssue).toHaveBeenCalledWith(expect.objectContaining({ taxonomyNodeId: 'Tap' }));
  expect([getHits(false), getHits(true)]).toEqual([['Pipe leaks'], ['Tap leaks']]);

  fireEvent.press(screen.getByText('Tap leaks'));
  expect(getHits(false)).toEqual(['Pipe leaks', 'Tap leaks']);
});
