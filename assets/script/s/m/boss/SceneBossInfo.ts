import type { BossOwnerData } from '#types/proto';

export type SceneBossOwner = Omit<BossOwnerData, 'Hp'> & { Hp?: number };

/** The boss that a scene's bar shows and walks to. */
export class SceneBossInfo {
  InstanceType = 0;
  /** Its unit on the map; in the boss home, the floor. */
  Id = 0;
  /** The monster's template. */
  BossId = 0;
  BLv: string | number = '';
  Hp = 0;
  MHp = 0;
  /** The shield. */
  Hp1 = 0;
  MHp1 = 0;
  /** The owner; 0 for none. */
  UId = 0;
  UNick = '';
  AreaId = 0;
  World = '';
  ShowHead = 0;
  ShowHeadFrame = 0;
  /** Percent, where the scene tells it. */
  OwnHp?: number;

  constructor(fields: Partial<SceneBossInfo> = {}, owner?: SceneBossOwner | null) {
    Object.assign(this, fields);
    if (!owner) return;
    const { UserId: UId, Nick: UNick, AreaId, World, ShowHead, ShowHeadFrame, Hp: OwnHp } = owner;
    this.UId = UId;
    this.UNick = UNick;
    this.AreaId = AreaId;
    this.World = World;
    this.ShowHead = ShowHead;
    this.ShowHeadFrame = ShowHeadFrame;
    this.OwnHp = OwnHp;
  }
}
