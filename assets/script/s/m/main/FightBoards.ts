import { Label, type Node } from '#engine';
import { MapCfg, MapType } from '#m/cfg/MapCfg';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import { yellow } from '#m/uts/colors';
import { ConvertNum } from '#m/uts/numbers';
import { strClp, WorldStrFormat } from '#m/uts/texts';
import { CtyM } from '#s/m/ctyWar/CtyM';
import { YMBatM } from '#s/m/sect/yjym/YMBatM';
import type { CrystalDamage, DamageList } from './events';

export enum FightUIType {
  plain = 0,
  bossDamage = 1,
  noSkip = 4,
  crystal = 5,
  demonGate = 6,
}

const CRYSTAL_INSTANCE = 29;
const LONGEST_NICK = 4;
/** Twelve Chinese characters, each of which is 2 wide. */
const LONGEST_FAMILY = 24;
const OWN_SIDE = '#46FF69';
const OTHER_FAMILY = '#F3F049';
const UPRIGHT_TEXT_WIDTH = 23;

/** The damage boards of the battle overlay: a shared boss, the city war's crystal, the demon gate. */
export abstract class FightBoards extends CmpBse {
  rank!: Node;
  rank_btn!: Node;
  rankUF_btn!: Node;
  rankUF_nde!: Node;
  rank_content!: Node;
  rank_names: Label[] = [];
  rank_values: Label[] = [];
  rank_my!: Label;
  CwRank!: Node;
  YMRank!: Node;
  YMRankF!: Node;
  YMRankUF!: Node;
  YMRankName: Label[] = [];
  YMRankValue: Label[] = [];
  YMFightDesc!: Label;

  fightUIType: number = FightUIType.plain;
  myDamageValue = 0;

  SetRank({ Items }: DamageList): void {
    const world = WorldStrFormat(RoleM.I.d.WorldName);
    for (const [place, name] of this.rank_names.entries()) {
      const entry = Items.at(place);
      name.string = entry ? world + shortNick(entry.Nick) : '暂无';
      this.rank_values[place].string = ConvertNum(entry?.Damage ?? 0);
    }
  }

  SetCWRank({ Id, Data }: CrystalDamage): void {
    if (!this.shows(FightUIType.crystal, CRYSTAL_INSTANCE) || Id !== CtyM.I.selCrysId) return;
    for (const [place, row] of this.crystalRows().entries()) {
      const entry = Data.at(place);
      row.active = entry !== undefined;
      if (!entry) continue;
      const name = row.need('name', Label);
      const value = row.need('val', Label);
      name.string = strClp(WorldStrFormat(entry.FamilyWorld) + entry.FamilyName, LONGEST_FAMILY);
      value.string = ConvertNum(entry.Damange);
      name.node.color = value.node.color = entry.FamilyId === RoleM.I.d.FamilyId ? OWN_SIDE : OTHER_FAMILY;
    }
  }

  SetYMRank(): void {
    if (!this.shows(FightUIType.demonGate, MapType.YJYM)) return;
    const gate = YMBatM.I;
    const folded = this.YMRankUF.need('Label', Label);
    folded.node.width = UPRIGHT_TEXT_WIDTH;
    folded.string = this.YMRankF.need('teamName', Label).string = `本人：${gate.gCampName()}队`;
    const caption = gate.ranksByPoints ? '总积分' : '攻击次数';
    this.YMFightDesc.string = `按${caption}排名`;
    for (const [place, name] of this.YMRankName.entries()) {
      const entry = gate.gynRankData.Ranking.at(place);
      const value = this.YMRankValue[place];
      name.string = entry ? `${gate.gCampName(entry.RankKey)}队` : '虚位以待';
      value.string = entry ? caption + ConvertNum(entry.RankValue) : '';
      name.node.color = value.node.color = entry?.RankKey === gate.gCampId ? OWN_SIDE : yellow();
    }
  }

  protected bindBoards(): void {
    const crystal = this.CwRank.need('rankF');
    const crystalTab = this.CwRank.need('rankUF');
    this.bindFolding(this.rank_content, this.rank_btn, this.rankUF_nde, this.rankUF_btn);
    this.bindFolding(crystal, crystal.need('top/arrow'), crystalTab, crystalTab);
    this.bindFolding(this.YMRankF, this.YMRankF.need('BtnArrow'), this.YMRankUF, this.YMRankUF.need('BtnArrow'));
    UIMgr.I.clk(this.YMRankF.need('BtnHelp'), () => Views.YJYMSM.Show(), this);
    this.addE(EId.On_ROLE_HURT_VALUE, this.SetMyValue);
    this.addE(EId.On_MBDCR, this.SetRank);
    this.addE(EId.On_CityWCryBat, this.SetCWRank);
    this.addE(EId.On_YJYMFB_RANK_CHANGE, this.SetYMRank);
  }

  /** Shows the board of `fightUIType`, without the last fight's figures. */
  protected resetBoards(): void {
    this.rank.active = this.fightUIType === FightUIType.bossDamage;
    this.CwRank.active = this.fightUIType === FightUIType.crystal;
    this.YMRank.active = this.fightUIType === FightUIType.demonGate;
    this.myDamageValue = 0;
    this.SetMyValue(0);
    this.SetRank({ Items: [] });
    for (const row of this.crystalRows()) row.active = false;
    this.SetYMRank();
    // What was dealt before counts, too.
    if (this.rank.active) E.I.onE(EId.On_MBDCS);
  }

  private SetMyValue(damage: number): void {
    this.myDamageValue += damage;
    this.rank_my.string = `本次伤害：${ConvertNum(this.myDamageValue)}`;
  }

  private crystalRows(): Node[] {
    return this.CwRank.need('rankF').children.filter(({ name }) => name === 'item');
  }

  private shows(board: FightUIType, instanceType: number): boolean {
    return this.fightUIType === board && MapCfg.I.currentMap?.InstanceType === instanceType;
  }

  private bindFolding(board: Node, foldButton: Node, tab: Node, unfoldButton: Node): void {
    const fold = (folded: boolean) => () => {
      board.active = !folded;
      tab.active = folded;
    };
    UIMgr.I.clk(foldButton, fold(true), this);
    UIMgr.I.clk(unfoldButton, fold(false), this);
  }
}

function shortNick(nick: string): string {
  const letters = [...nick];
  return letters.length > LONGEST_NICK ? `${letters.slice(0, LONGEST_NICK).join('')}...` : nick;
}
