import type { FindingKind } from '#m/ui/samples';
import type { Road } from './RoadBook';

export interface Finding {
  kind: FindingKind | 'unopened' | 'unreached' | 'no layout' | 'no route' | 'left';
  /** The sample with the taps that led here, or the file. */
  where: string;
  /** Names the node, and its text if it has one. */
  what: string;
  /** Where else it was made. */
  also?: string[];
}

/** A finding before it is known where it was made. */
export type Flaw = Omit<Finding, 'where'>;

/** What the audit of one sample gives. */
export interface Inspection {
  findings: Finding[];
  taps: number;
  /** The file ids of the layouts that were put together meanwhile. */
  layouts: string[];
  roads: Road[];
  /** What can be tapped in the lobby of the sample's query. */
  lobbyButtons: string[];
  /** Those of the windows whose buttons were tapped, and of those that only lay under them. */
  tapped: string[];
  covered: string[];
}
