import { fireEvent, screen } from '@testing-library/react-native';
import { renderPart } from '#/testing/renderPart';
import { ReviewRadioButtons } from './ReviewRadioButtons';

test('only a changed answer is reported to analytics, as a Boolean', () => {
  const reports = jest.spyOn(console, 'debug').mockImplementation();
  const onChange = jest.fn();
  renderPart(<ReviewRadioButtons value={false} onChange={onChange} />);
  fireEvent.press(screen.getByRole('radio', { name: 'No' }));
  fireEvent.press(screen.getByRole('radio', { name: 'Yes' }));
  expect(onChange.mock.calls).toEqual([[true]]);
  const options = reports.mock.calls.map(([, event]) => JSON.parse(event).properties.option);
  expect(options).toEqual([true]);
});
