import { GraphQLError } from 'graphql';

/** Refuses invalid input. The response has a list of messages for each field, each with a code. */
export class ValidationError extends GraphQLError {
  constructor(messages: Record<string, string>) {
    const fields = Object.fromEntries(
      Object.entries(messages).map(([field, message]) => [field, [{ message, code: 'invalid' }]]),
    );
    super('Invalid input.', { extensions: { code: 'ValidationError', fields } });
  }
}
