import { GraphQLError } from 'graphql';

/** Refuses input field by field, in the form that the app shows as one message a field. */
export class ValidationError extends GraphQLError {
  constructor(fields: Record<string, string>) {
    super('Invalid input.', { extensions: { code: 'ValidationError', fields } });
  }
}
