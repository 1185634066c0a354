import { gql } from '@apollo/client';
import { Platform } from 'react-native';
import { createGraphqlClient } from '#/graphql/createGraphqlClient';
import { getSampleToken, getServiceLog } from '#/testing/service';
import { FacilityAPIClient } from './FacilityAPIClient';

test.each([
  ['android', ['55', '25', '25']],
  ['ios', []],
] as const)(
  'on %s, changes and logins have the X-Sent-Once headers %j, and queries have none',
  async (os, [change, login, reset]) => {
    jest.replaceProperty(Platform, 'OS', os);
    const token = getSampleToken('manager');
    const client = createGraphqlClient({
      session: { environment: 'production', token, canImpersonate: false, impersonatedId: '' },
      getScreenName: () => '',
      getAnalyticsSessionId: () => null,
      onTokenRefused: () => {},
    });
    await client.query({ query: gql`query Read { me { id } }` });
    await client.mutate({ mutation: gql`mutation Change { __typename }` });
    const rest = new FacilityAPIClient('http://localhost:4000', token);
    await rest.login('manager', 'tavo-demo', os, null);
    await rest.forgotPassword('manager');
    await rest.post('/api/equipment-tag-ocr/', {});

    const marks = (await getServiceLog()).map(({ headers }) => headers['x-sent-once']);
    expect(marks).toEqual([undefined, change, login, reset, undefined]);
  },
);
