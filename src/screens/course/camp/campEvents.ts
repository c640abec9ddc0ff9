/** The device event by which a punch-in makes the calendar beneath it load again. */
export const REFRESH_CALENDAR_EVENT = 'refreshCalendarPage'
