import { GraphQLError } from 'graphql';

/** Refuses input field by field. There may be several messages for a field, each with a code for programs. */
export class ValidationError extends GraphQLError {
  constructor(messages: Record<string, string>) {
    const fields = Object.fromEntries(
      Object.entries(messages).map(([field, message]) => [field, [{ message, code: 'invalid' }]]),
    );
    super('Invalid input.', { extensions: { code: 'ValidationError', fields } });
  }
}
