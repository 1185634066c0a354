import { fireEvent, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';
import { useToast } from '#/components/feedback/ToastProvider';
import { renderPart } from '#/testing/renderPart';
import { VerifiedVendorSubmissionDrawer } from './VerifiedVendorSubmissionDrawer';

const getPadding = (view: ReactTestInstance): unknown =>
  StyleSheet.flatten(view.props.style)?.paddingBottom ?? (view.parent && getPadding(view.parent));

test('the news that the request was sent leaves the button free', () => {
  function Sent() {
    const { showToast } = useToast();
    useEffect(() => void showToast('Request sent to vendor'), []);
    return <VerifiedVendorSubmissionDrawer visible onDismiss={() => {}} />;
  }
  renderPart(<Sent />);
  fireEvent(screen.getByRole('button', { name: 'Got it!' }), 'layout', {
    nativeEvent: { layout: { height: 76 } },
  });
  expect(getPadding(screen.getByText('Request sent to vendor'))).toBeGreaterThan(76);
});
