import type { Label, Node, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { CmpBse } from '#m/ui/CmpBse';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { ConvertNum } from '#m/uts/numbers';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { showPlace } from '#s/com/medals';
import { RHead } from '#s/com/RHead';
import { NodVip } from '#s/com/v/NodVip';
import type { SZRanking } from '#types/proto';
import { ShenYM } from '../../../ShenYM';
import { ShenYN } from '../../../ShenYN';

const PICTURES = 'i/m/newAct/shenYu/';
const CAMP_MARKS = ['', 'img_chengse', 'img_zise', 'img_lanse', 'img_huang'];
/** Rankings come in fours; the last two are those of the sects and of the camps. */
const KINDS = 4;
const SECTS = 3;
const ABOVE_REWARD = 28;

/** One place of a season's ranking. Once that is final, the own place has its reward, and the last row that of all others. */
export class SYZGRI extends CmpBse {
  medal!: Sprite;
  place!: Label;
  who!: Label;
  sect!: Label;
  value!: Label;
  node_head!: Node;
  sp_vip!: Node;
  /** For a place without a face: empty, or that of a sect or a camp. */
  nullnode_head!: Sprite;
  zyicon!: Sprite;
  /** The reward of the place, and that for taking part. */
  click!: Node;
  canyuclick!: Node;
  /** On the place of another. */
  otherclick!: Node;
  received!: Node;
  img_redP!: Node;
  img_CanyredP!: Node;

  /** The ranking, from 1. */
  type = 0;

  override onLoad(): void {
    for (const button of [this.click, this.canyuclick]) UIMgr.I.clk(button, this.claim, this);
    UIMgr.I.clk(this.otherclick, sayClaimed, this);
  }

  setData(type: number, index: number): void {
    this.type = type;
    const { ranks } = ShenYM.I;
    const record = ranks.getRanking(type)[index];
    const holder = record?.RankValue ? record : undefined;
    const isLast = index >= ranks.newgetRankingCount(type);
    showPlace(this.medal, this.place, index + 1, 'i/com/g/paiming', isLast ? '' : undefined);
    this.who.string = isLast ? '参与奖励' : (holder?.Name ?? '虚位以待');
    this.value.string = holder ? ConvertNum(holder.RankValue) : '';
    this.showFace(holder);
    this.showReward(index, isLast, holder !== undefined);
  }

  private showFace(holder: SZRanking | undefined): void {
    const isPlayer = (this.type - 1) % KINDS < SECTS - 1;
    const face = isPlayer ? holder?.Show : undefined;
    const camp = holder?.Camp ?? 0;
    const world = WorldStrFormat(face?.WorldName, face?.LoginMergeAreaId, face?.MergeWorldName);
    this.sect.string = isPlayer && holder ? world + holder.Xianzong : '';
    this.node_head.active = face !== undefined && face !== null;
    this.nullnode_head.node.active = !this.node_head.active;
    this.sp_vip.active = this.node_head.active;
    if (face) {
      RHead.showOther(this.node_head, face.Head, face.HeadFrame);
      NodVip.setVipItem(this.sp_vip, face.VIP, face.HideVIP || !Config.I.Cfg_VIP_Data[face.VIP], 0.8);
    } else
      setSprite(
        this.nullnode_head,
        holder && !isPlayer ? PICTURES + (camp ? `totem_${camp}` : 'home') : 'i/com/kit/head-ring',
      );
    this.zyicon.node.active = camp > 0 && isPlayer;
    if (this.zyicon.node.active) setSprite(this.zyicon, PICTURES + CAMP_MARKS[camp]);
  }

  private showReward(index: number, isLast: boolean, isHeld: boolean): void {
    const { ranks } = ShenYM.I;
    const own = ranks.getSelfDataIndex(this.type);
    const isOwn = Boolean(own) && (isLast ? own!.selfpos > index : own!.selfpos === index + 1);
    const isFinal = ShenYM.I.isEndSJ();
    const isDue = isFinal && isOwn && !own?.isget;
    this.click.active = this.img_redP.active = isDue && !isLast;
    this.canyuclick.active = this.img_CanyredP.active = isDue && isLast;
    this.received.active = isFinal && isOwn && !isDue;
    this.otherclick.active = isFinal && isHeld && !isOwn;
    this.value.node.y = isFinal ? ABOVE_REWARD : 0;
  }

  private claim(): void {
    if (ShenYM.I.ranks.getSelfDataIndex(this.type)?.isget) sayClaimed();
    else ShenYN.I.c_GetRankPrize(this.type);
  }
}

const sayClaimed = () => MsgToast.Show('奖励已领取,不可重复领奖');
