import { min } from 'date-fns/min';
import { parseISO } from 'date-fns/parseISO';
import type { ImageItem } from '#/components/fields/ImagesField';
import { convertToSeconds, formatTimestamp, TimestampFormat } from '#/formatting/dates';
import { readAfterNumber, readNumber } from '#/formatting/readNumber';
import { createRequiredContext } from '#/hooks/createRequiredContext';
import { applyToList } from '#/screen/changedFields';
import type { useResolveAssignment } from './useResolveAssignment';

type Task = { id: string; checked: boolean; content: string };

/** What the flow reads of a work order. */
export type ResolvableWorkOrder = {
  id: string;
  teamMemberAssignments: readonly { id: string; canCompleteAssignment: boolean }[];
  /** Only work that the organization's own staff does has one. */
  internalRequest?: {
    tasks: readonly Task[];
    currentAppointment: { date: string } | null;
  } | null;
};

/** What is typed and picked while the flow is open; `notes` tell why, `additionalNotes` how it was done. */
type AssignmentReport = {
  assignmentId: string;
  duration: string;
  cost: string;
  additionalNotes: string;
  notes: string;
  tasks: readonly Task[];
  /** As they were when the flow began. */
  formerTasks: readonly Task[];
  incompleteTaskNotes: string;
  completionDate: Date | null;
  photos: ImageItem[];
};

/** The assignment that the user may report on. The service refuses to resolve none. */
const findAssignmentId = ({ teamMemberAssignments }: ResolvableWorkOrder): string =>
  teamMemberAssignments.find(({ canCompleteAssignment }) => canCompleteAssignment)?.id ?? '';

/** The day that was agreed on, unless the work was done before it. */
function getDayOfWork({ internalRequest }: ResolvableWorkOrder): Date {
  const today = new Date();
  const agreed = internalRequest?.currentAppointment?.date;
  return agreed ? min([parseISO(agreed), today]) : today;
}

export const getInitialState = (workOrder: ResolvableWorkOrder): AssignmentReport => ({
  assignmentId: findAssignmentId(workOrder),
  duration: '',
  cost: '',
  additionalNotes: '',
  notes: '',
  tasks: workOrder.internalRequest?.tasks ?? [],
  formerTasks: workOrder.internalRequest?.tasks ?? [],
  incompleteTaskNotes: '',
  completionDate: getDayOfWork(workOrder),
  photos: [],
});

export const hasIncompleteTasks = ({ tasks }: Pick<AssignmentReport, 'tasks'>): boolean =>
  tasks.some(({ checked }) => !checked);

const getCheckedIds = (tasks: readonly Task[]) => tasks.filter(({ checked }) => checked).map(({ id }) => id);

/** What the user has checked and unchecked, laid over what colleagues have done of the tasks since. */
export function getLatestTasks(
  { tasks, formerTasks }: Pick<AssignmentReport, 'tasks' | 'formerTasks'>,
  latest: readonly Task[],
): Task[] {
  const checkedIds = applyToList(getCheckedIds(formerTasks), getCheckedIds(tasks), getCheckedIds(latest));
  return latest.map((task) => ({ ...task, checked: checkedIds.includes(task.id) }));
}

/** Whether a duration is one of something else than hours: "90 min" and "1:30" would be read as 90 and one. */
export const isNotInHours = ({ duration }: Pick<AssignmentReport, 'duration'>): boolean =>
  !/^(h|hrs?|hours?)?$/i.test(readAfterNumber(duration));

/** The completion as the service takes it. What was left empty, or can't be read as a number, is left out. */
export function getCompletion(assignment: AssignmentReport, photos: { url: string }[], locale: string) {
  const seconds = convertToSeconds(readNumber(assignment.duration, locale));
  return {
    assignmentId: assignment.assignmentId,
    duration: seconds && Math.round(seconds),
    cost: readNumber(assignment.cost, locale),
    additionalNotes: assignment.additionalNotes,
    photos: photos.length ? photos : undefined,
    checkedTaskListItems: getCheckedIds(assignment.tasks),
    incompleteTaskNotes: hasIncompleteTasks(assignment) ? assignment.incompleteTaskNotes : undefined,
    completionDate: formatTimestamp(assignment.completionDate, TimestampFormat.ISO_DATE) || null,
  };
}

export const [AssignmentProvider, useAssignmentResolutionState] = createRequiredContext<
  ReturnType<typeof useResolveAssignment> & {
    workOrderId: string;
    assignment: AssignmentReport;
    updateAssignment(fields: Partial<AssignmentReport>): void;
  }
>('AssignmentFlow is not detected.');
