import { ConsoleWindow } from './ConsoleWindow';

/** The battle console's reference sheets: the seat numbers, and how to step a fight. */
export class CusTemplate extends ConsoleWindow {}
