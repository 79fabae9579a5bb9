import { isValid, type Node } from '#engine';
import type { AiaPly } from '#m/act/AiaPly';
import { AiaCfg, STEPB } from '#m/cfg/AiaCfg';
import { MapCfg } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { single } from '#m/uts/single';

const DEPTH_AT_ORIGIN = 4011;

/** The two tables of who stands on the map, and the order in which they are drawn. */
export class Figures {
  static get I(): Figures {
    return single(Figures);
  }

  /** By user id, the own role included. */
  readonly players = new Map<number, AiaPly>();
  /** Monsters, NPCs and collectables by unit id. */
  readonly units = new Map<number, AiaPly>();

  player(userId: number): AiaPly | null {
    return living(this.players.get(userId));
  }

  unit(id: number): AiaPly | null {
    return living(this.units.get(id));
  }

  /** Forgets those that were destroyed elsewhere. */
  prune(): void {
    for (const table of [this.players, this.units]) {
      for (const [id, figure] of table) if (!figure.isValid) table.delete(id);
    }
  }

  setZOrder(): void {
    this.prune();
    const refusesOthers = AiaCfg.I.setting(STEPB.PBOP);
    const hidesFollowers = MapCfg.I.currentMap?.HideFollower === 1;
    const ownId = RoleM.I.userID;
    for (const [id, figure] of this.players) {
      if (id !== ownId) figure.cleanAndRefuse(refusesOthers);
      setDepth(figure);
      for (let link = figure.follower; isValid(link); link = link.follower) {
        if (!link.followerFarther) link.active = true;
        else if (hidesFollowers) link.active = false;
        setDepth(link);
      }
    }
    for (const unit of this.units.values()) setDepth(unit);
  }
}

const living = (figure: AiaPly | undefined) => (isValid(figure) ? figure : null);

/** Whoever stands lower on the screen is in front. */
export function setDepth(figure: Node): void {
  figure.zIndex = DEPTH_AT_ORIGIN - figure.y;
}

/** Destroys a figure and its followers. */
export function dismiss(figure: AiaPly): void {
  for (const member of [figure, ...figure.followers]) {
    member.isUsed = false;
    member.release(true);
  }
}
