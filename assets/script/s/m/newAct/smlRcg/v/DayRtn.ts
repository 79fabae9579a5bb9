import { TaskPage } from '#s/m/newAct/com/v/TaskPage';

/** The daily returns: what the day's recharges bring back. */
export class DayRtn extends TaskPage {}
