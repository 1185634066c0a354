import { getCategory } from '#/categories/serviceCategories';

/** What is wrong: a symptom of the issue tree, or a title of the user's own. */
export type IssueSelection = {
  symptom: { id: string; description: string } | null;
  /** The place in the issue tree. */
  taxonomyNodeId: string | null;
  /** Empty where a symptom was chosen. */
  customTitle: string;
};

/** The part of a work order that tells what is wrong. */
type IssueOfWorkOrder = {
  title: string;
  serviceCategory: string | null;
  symptom: { id: string; description: string } | null;
  taxonomyNode: { id: string } | null;
};

/** A title begins with its category. */
const getPrefix = (category: string | null): string | undefined => {
  const name = getCategory(category)?.name;
  return name && `${name}: `;
};

export function withoutCategory(title: string, category: string | null): string {
  const prefix = getPrefix(category);
  return prefix && title.startsWith(prefix) ? title.slice(prefix.length) : title;
}

export const getIssue = ({
  title,
  serviceCategory,
  symptom,
  taxonomyNode,
}: IssueOfWorkOrder): IssueSelection => ({
  symptom,
  taxonomyNodeId: taxonomyNode?.id ?? null,
  customTitle: symptom ? '' : withoutCategory(title, serviceCategory),
});

/** What a title says after the name of its category: "Plumbing: Sink leaks". */
export const getProblem = (title: string): string => title.split(':').slice(1).join(':').trim();

/**
 * The issue after another choice of category, or of equipment. What was typed before there was one outlives the
 * first choice.
 */
export const keepUntilChosen = (issue: IssueSelection | null, former: unknown): IssueSelection | null =>
  former ? null : issue;

export const hasIssue = (issue: IssueSelection | null): issue is IssueSelection =>
  Boolean(issue?.symptom || issue?.customTitle);

/** The title of a work order with that issue. */
export const composeTitle = (category: string | null, issue: IssueSelection): string =>
  (getPrefix(category) ?? '') + (issue.customTitle || (issue.symptom?.description ?? ''));
