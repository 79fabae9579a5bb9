import { TaskPage } from '#s/m/newAct/com/v/TaskPage';

/** The super return, of which there are two in turn. */
export class SpTtRr extends TaskPage {}
