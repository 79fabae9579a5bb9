import type { Label, Node, RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { getQualityColorString } from '#m/uts/colors';
import { getTimeStr } from '#m/uts/durations';
import { getRainBowStrQ } from '#m/uts/rainbow';
import { setSprite } from '#m/uts/sprites';
import { WorldStrFormat } from '#m/uts/texts';
import { inGreen } from '#m/uts/tints';
import { setItemIcon } from '#s/com/item/itemIcon';
import { ShowItems } from '#s/com/item/itemLists';
import { showContestant } from '#s/m/match/com/v/contestants';
import type { J2CSZBuilding } from '#types/proto';
import { shareGrid } from '../../gridRules';
import { gGidConfig, gName, isAltar } from '../../gridTypes';
import { roleOf } from '../../main/v/StandRoles';
import { showAltrLv, showSYAltr, showSYSTXX } from '../../openers';
import { ShenYM } from '../../ShenYM';
import { GuideId, OperType } from '../../SYConfig';
import { SYSWM } from '../../SYSWM';
import { SyMapM } from '../../SyMapM';
import { SYStage } from '../../stages';
import { SYGuideM } from '../../syGuide/SYGuideM';
import { Guardian } from './Guardian';
import { LINES, type PrayerLine } from './prayerLines';

/** Where a figure's feet are: the holder's is taller than a monster. */
const FEET = { monster: -96, holder: -110 };

/** An altar that is to be taken: who guards it, what it yields, and the attack. */
export class SYAltr extends Guardian {
  title!: Label;
  holderBox!: Node;
  holderName!: Label;
  holderSide!: Label;
  itemIcon!: Sprite;
  itemName!: Label;
  yields!: RichText;
  partnerIcon!: Sprite;
  partnerText!: RichText;
  prizes!: Node;
  btnShare!: Node;
  btnAttack!: Node;
  attackText!: Label;
  healthNode!: Node;

  private oper_type = OperType.Attack;
  private user_id = 0;

  override start(): void {
    const { block = 0, type = 0, operation = OperType.Attack } = this.createData ?? {};
    [this.index, this.gid, this.oper_type] = [block, type, operation];
    this.addEach([EId.On_SYMap_Exit, EId.On_SY_LoadingBegin, EId.On_SYMap_MoveToGridPos], this.colse);
    this.addE(EId.On_SYMap_UpdateAltrData, this.onData);
    this.addEach([EId.On_SYMap_UpdateCampFlag, EId.On_SYMap_UpdateOneGridCamp], this.onLand);
    this.title.string = gName(type);
    this.showYield();
    if (ShenYM.I.isNeedGuide) this.showLesson();
    else this.ask();
  }

  /** The first visit's altar is nobody's, and the fight is won. */
  private showLesson(): void {
    this.holderBox.active = this.btnShare.active = this.timePlate.active = false;
    this.showMonster(Number(Config.I.Cfg_ShenyuCfg_Data.ShenyuGuideBattleRefreshId?.CfgValue.split('|')[0]));
    this.drawHealth(this.monster_max_hp);
    this.showPartnerIcon(LINES[0].type);
    SYGuideM.I.showGuide(GuideId.SYAltrJingong, this.btnAttack);
  }

  private showYield(): void {
    const row = gGidConfig(this.gid);
    if (!row) return;
    const period = getTimeStr(row.SettleTime);
    setItemIcon(this.itemIcon, row.AfkOut);
    this.itemName.string = Config.I.GetCfgItemName(row.AfkOut);
    this.yields.string = `${row.PerQty}/${period}${inGreen('(个人)')}  ${row.HordeQty}/${period}${inGreen('(阵营)')}`;
    ShowItems(this.prizes, row.ShowPrize);
  }

  private showPartnerIcon(type: PrayerLine | number): void {
    const line = LINES.find((each) => each.type === type);
    const row = gGidConfig(this.gid);
    if (!line || !row) return;
    const quality = getRainBowStrQ(`${getQualityColorString(row.Quality)}及以上品质`, row.Quality);
    setSprite(this.partnerIcon, line.icon);
    this.partnerText.string = `${quality}${line.name}参与祈祷提升圣物精华产量${inGreen(`${row.OutAddNum}%`)}`;
  }

  private onData({ Block, show, Monster, Hp, MaxHp, RecoverTime, Attacked, Garrison }: J2CSZBuilding): void {
    if (Block?.Block !== this.index || ShenYM.I.isNeedGuide) return;
    this.user_id = Block.UserId;
    this.holderBox.active = Boolean(show);
    this.healthNode.active = !show;
    this.oper_type = show ? OperType.Seize : OperType.Attack;
    this.NodeAni.y = show ? FEET.holder : FEET.monster;
    if (show) {
      showContestant(this.NodeAni, roleOf(show).d, false);
      this.refresh_boss_id = 0;
      this.updateShowTime(0, 0);
      this.holderName.string = WorldStrFormat(show.WorldName, show.LoginMergeAreaId, show.MergeWorldName) + show.Nick;
      const isOuter = ShenYM.I.getSYStage() === SYStage.WY;
      this.holderSide.string = isOuter ? `仙宗:${show.Xianzong}` : `阵营:${ShenYM.I.getCampName(Block.Camp)}`;
      this.showStrength(show.Power, '对手强大,请谨慎抢夺');
    } else {
      this.monster_max_hp = MaxHp || (Monster === this.refresh_boss_id ? this.monster_max_hp : 0);
      this.showMonster(Monster);
      this.drawHealth(Hp);
      this.updateShowTime(RecoverTime, Attacked);
    }
    this.attackText.string = this.oper_type === OperType.Seize ? '抢占' : '进攻';
    this.showPartnerIcon(Garrison);
  }

  /** Somebody of the own camp was faster. */
  private onLand(): void {
    if (!ShenYM.I.isNeedGuide && SyMapM.I.isOurSide(this.index)) this.colse();
  }

  share(): void {
    shareGrid(this.index, this.gid, gName(this.gid));
  }

  attack(): void {
    const map = SyMapM.I;
    if (ShenYM.I.isNeedGuide) {
      this.sendAttack(this.refresh_boss_id);
      return;
    }
    if (!map.isNearCamp([map.getTlByIndex(this.index)]) || this.refusesAttack()) return;
    if (map.getBuildeingNum() >= SYSWM.I.gMaxgod()) this.offerToGiveUp();
    else this.sendAttack(this.refresh_boss_id || map.getMinerId(this.index) || this.user_id);
  }

  private offerToGiveUp(): void {
    MsgBox.Ask(
      '<color=#8D5D2C>您当前神坛占领数量已达到上限，可以去升级神位或者选择放弃一个神坛</color>',
      () => showSYSTXX(0),
      { cross: true, yes: '放弃' },
    );
  }

  protected override onFight(): void {
    const { index, gid, oper_type } = this;
    const next = () => goOn(index, gid, oper_type);
    const won = () => {
      if (ShenYM.I.isNeedGuide) SyMapM.I.occupyBlockResult(index);
      if (SyMapM.I.isOurSide(index)) next();
      else onceTaken(index, next);
    };
    SyMapM.I.fightEndCallback(next, won);
    this.colse();
  }
}

/** The server may tell whose the altar is after the fight has ended here. */
function onceTaken(block: number, then: () => void): void {
  const listener = {};
  const heard = (taken: number, _won: boolean) => {
    if (taken !== block) return;
    E.I.remAll(listener);
    then();
  };
  E.I.addE(EId.On_SYMap_OccupyBlockResult, heard, listener);
}

/** After the fight: to the prayer, or to the next try. */
function goOn(block: number, type: number, operation: OperType): void {
  const map = SyMapM.I;
  if (!map.isOurSide(block)) showSYAltr(block, type, operation);
  else if (!map.getMinerId(block) && isAltar(type)) showAltrLv(block, type);
}
