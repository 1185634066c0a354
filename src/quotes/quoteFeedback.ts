import { QuoteFeedbackType } from '#/graphql/schema.generated';

const { ChangeScope, ClarifyPrice, ClarifyScope } = QuoteFeedbackType;

const feedbackTypes: readonly QuoteFeedbackType[] = [ChangeScope, ClarifyPrice, ClarifyScope];

type Strings = Record<
  QuoteFeedbackType | 'changeScopeOfWorkSuccess' | 'clarifyPriceSuccess' | 'clarifyScopeOfWorkSuccess',
  string
>;

/** What can be asked about a quote, and what is said once it was asked, in a screen's own words. */
export const getFeedbackTexts = (strings: Strings) => ({
  reasons: feedbackTypes.map((key) => ({ key, label: strings[key] })),
  successMessages: {
    [ChangeScope]: strings.changeScopeOfWorkSuccess,
    [ClarifyPrice]: strings.clarifyPriceSuccess,
    [ClarifyScope]: strings.clarifyScopeOfWorkSuccess,
  },
});
