import { getBuildType } from '#/settings';
import { APIClient, type UploadedFile } from './APIClient';
import { sentOnce } from './sentOnce';
import { timeLimits } from './timeLimits';

export type LoginReply = { isSuccess: boolean; token: string; canImpersonate: boolean };

/** Sends requests without GraphQL for signing in, uploading files, and reading photos of model tags. */
export class FacilityAPIClient {
  private readonly client: APIClient;

  constructor(host: string, authToken: string) {
    this.client = new APIClient(host, authToken);
  }

  post: APIClient['post'] = (...request) => this.client.post(...request);

  get: APIClient['get'] = (...request) => this.client.get(...request);

  login(
    username: string,
    password: string,
    device: string,
    analyticsSessionId: number | null,
  ): Promise<LoginReply> {
    const form = new FormData();
    form.append('username', username);
    form.append('password', password);
    form.append('device', device);
    form.append('build_type', getBuildType());
    const headers = {
      ...sentOnce(timeLimits.request),
      ...(analyticsSessionId !== null && { 'X-SessionId': String(analyticsSessionId) }),
    };
    return this.client.formPost('/users/facility-manager/login/', form, undefined, headers);
  }

  async forgotPassword(username: string): Promise<void> {
    const path = '/api/client/request-password-reset/';
    await this.client.send('POST', path, { username }, undefined, undefined, sentOnce(timeLimits.request));
  }

  /** Returns the token that opens the single sign-on page. */
  checkSSOUsername(username: string): Promise<{ token: string }> {
    return this.client.post('/api/saml/login/', { username });
  }

  uploadMultipleFiles(path: string, uris: readonly string[]): Promise<{ url: string }[]> {
    return this.client.uploadMultipleFiles(path, uris);
  }

  uploadImage(uri: string): Promise<UploadedFile> {
    return this.client.uploadImage(uri);
  }

  uploadPDF(uri: string): Promise<UploadedFile> {
    return this.client.uploadPDF(uri);
  }

  uploadFile(uri: string, name: string): Promise<UploadedFile> {
    return this.client.uploadFileFromUri(uri, name);
  }
}
