import { formatFormDate, toDateKey } from '@/shared/utilities/dates';
import { combineDateTime } from './days';

// Rules for a list of meetings.

interface Meeting {
  start_date?: unknown;
  started_meeting_at?: unknown;
  end_meeting_at?: unknown;
}

/** The earliest time at which the meeting with this index can begin: midnight, if the meeting before it is on an earlier day. */
export function minimumDateOfTheDay(meetings: readonly Meeting[], index: number): Date | null {
  const meeting = meetings.length === 1 ? meetings[0] : meetings[index];
  if (!meeting) return new Date();
  const start = formatFormDate(meeting.started_meeting_at);
  const previous = meetings[index - 1];
  const isLaterDay = meetings.length > 1 && previous && (toDateKey(meeting.start_date) ?? 0) > (toDateKey(previous.start_date) ?? 0);
  return start && isLaterDay ? new Date(start.getFullYear(), start.getMonth(), start.getDate()) : start;
}

/** Whether the list has a meeting on the same day that ends after the given meeting has begun. */
export function validateDateTimeCalendar(meetings: readonly Meeting[], meeting: Meeting): boolean {
  const start = formatFormDate(meeting.started_meeting_at);
  return meetings.some((other) => {
    const end = formatFormDate(other.end_meeting_at);
    return start && end && toDateKey(other.start_date) === toDateKey(meeting.start_date) && combineDateTime(start, end) > start;
  });
}
