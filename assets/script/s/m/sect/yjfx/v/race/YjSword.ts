import { Node } from '#engine';
import type { ShowYJFXMatchData } from '#types/proto';
import type { YjTeam } from './YjTeam';

/** A sword's place on the course. Its lane arrives later. */
export class YjSword extends Node {
  /** The figures aboard. */
  readonly roleNd = new Node('roleNd');
  teamSword: YjTeam | null = null;
  /** Who stands there, for a change to be noticed. */
  crew = '';

  /** Without a record it is the one that members board. */
  constructor(public matchData: ShowYJFXMatchData | null) {
    super('dengJianAni');
  }
}
