import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { toDateFormat } from '#m/uts/durations';
import { ConvertNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { setSprite, setState } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { MEDALS, showMedal } from '#s/com/medals';
import { BarText } from '#s/com/PrgBase';
import type { PrgPro } from '#s/com/PrgPro';
import { TitleIcon } from '#s/uts/TitleIcon';
import { clipped, type SRKItemData, SRKItemType } from '../sceneRanks';

const NAME_LETTERS = 6;
const MARKED = 1;
/** Of the name above a second line. */
const NAME_Y = 16;

/** A player or a monster in a scene's side list. */
export class SRKItem extends CmpBse {
  headSp!: Sprite;
  headBgSp!: Sprite;
  rankSp!: Sprite;
  fvLab!: Label;
  nickLab!: Label;
  /** Its parent is the countdown's box. */
  timeLab!: Label;
  owner!: Node;
  fought!: Node;
  hpPro!: PrgPro;
  stateMk!: Node;

  dt: SRKItemData | null = null;
  /** When the monster returns; 0 while it stands. */
  mstTime = 0;

  /** A node serves many entries, so all is drawn anew. */
  uptDt(entry: SRKItemData | null | undefined): void {
    if (!entry) return;
    this.dt = entry;
    this.mstTime = 0;
    if (entry.Type === SRKItemType.Player) this.showPlayer(entry);
    else this.showMonster(entry);

    const { Hp = 0, MaxHp = 0 } = entry;
    const isDetailed = entry.Type === SRKItemType.Monster_HP_Owner_State;
    this.stateMk.active = isDetailed && entry.State === MARKED;
    this.owner.active = entry.Type !== SRKItemType.Monster && Boolean(entry.Owner);
    this.fought.active = Boolean(entry.Fought);
    this.hpPro.node.active = isDetailed && Hp > 0;
    if (MaxHp) this.hpPro.setNewData(Math.max(0, Hp), MaxHp, BarText.Percent);
    this.showReturn();
  }

  override uptPerS(): void {
    if (this.mstTime) this.showReturn();
  }

  choose(): void {
    if (this.dt) E.I.onE(EId.On_Scene_ClickRankItem, this.dt);
  }

  private showPlayer({
    UserId,
    Rank = MEDALS,
    WorldName,
    Nick = '',
    RankValue = 0,
    Head = 0,
    HeadFrame = 0,
  }: SRKItemData): void {
    showMedal(this.rankSp, UserId ? Rank + 1 : 0, 'i/com/g/phb_bm_');
    this.nickLab.string = UserId ? WorldStrFormat(WorldName) + clipped(Nick, NAME_LETTERS) : '';
    this.fvLab.string = UserId ? ConvertNum(RankValue) : '虚位以待';
    TitleIcon.setPlyHead(UserId ? Head : 0, this.headSp, UserId ? HeadFrame : 0, this.headBgSp);
  }

  private showMonster({ MonsterId = 0, TimeStamp = 0 }: SRKItemData): void {
    const row = Config.I.Cfg_Monster_Data[MonsterId];
    setSprite(this.headSp, row ? `i/m/pHdIcn/${row.AnimId}` : 'i/com/g/role_moren');
    this.nickLab.string = row?.Name ?? '';
    this.fvLab.string = '';
    this.rankSp.node.active = false;
    if (row) this.mstTime = TimeStamp;
  }

  private showReturn(): void {
    if (this.mstTime <= Now()) this.mstTime = 0;
    const isAway = this.mstTime > 0;
    (this.timeLab.node.parent as Node).active = isAway;
    if (isAway) this.timeLab.string = toDateFormat(this.mstTime, 'i:s');
    setState(this.headSp, isAway || this.stateMk.active);
    const hasSecondLine = isAway || this.hpPro.node.active || Boolean(this.fvLab.string);
    this.nickLab.node.y = hasSecondLine ? NAME_Y : 0;
  }
}
