import { QuoteFeedbackType } from '#/graphql/schema.generated';

const { ChangeScope, ClarifyPrice, ClarifyScope } = QuoteFeedbackType;

const feedbackTypes: readonly QuoteFeedbackType[] = [ChangeScope, ClarifyPrice, ClarifyScope];

type Strings = Record<
  QuoteFeedbackType | 'changeScopeOfWorkSuccess' | 'clarifyPriceSuccess' | 'clarifyScopeOfWorkSuccess',
  string
>;

/** Returns the reasons for a question about a quote and the success messages, in the wording of one screen. */
export const getFeedbackTexts = (strings: Strings) => ({
  reasons: feedbackTypes.map((key) => ({ key, label: strings[key] })),
  successMessages: {
    [ChangeScope]: strings.changeScopeOfWorkSuccess,
    [ClarifyPrice]: strings.clarifyPriceSuccess,
    [ClarifyScope]: strings.clarifyScopeOfWorkSuccess,
  },
});
