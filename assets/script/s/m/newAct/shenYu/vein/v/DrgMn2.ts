import { escapeRichText, type Label, type Node, type ProgressBar, type RichText, type Sprite } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { MsgBox } from '#m/ui/MsgBox';
import { MsgToast } from '#m/ui/MsgToast';
import { UIMgr } from '#m/ui/UIMgr';
import { Views } from '#m/ui/Views';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite } from '#m/uts/sprites';
import type { J2CSZLMChallenge, LMEliteMonster } from '#types/proto';
import { shareGrid } from '../../gridRules';
import { getCityTotemNamePath } from '../../gridTypes';
import { ShenYM } from '../../ShenYM';
import { GridType } from '../../SYConfig';
import { DragM } from '../DragM';
import { DragN } from '../DragN';
import { MONSTER_NAMES, MonsterType, VEIN_RULES, VeinSetting } from '../ids';
import { comeBack, limitOf, NO_REWARDS, showRewards } from './monsterPanels';
import { askForWearers, showWearer, wearerName } from './wearers';

const OVER = '龙脉已结束';
const SHIELD = 'e/newAct/shenYu/ui_5112';

/** An elite of the vein, which wears the figure of another server's player: its shared health, its shield, the fight. */
export class DrgMn2 extends WinSm<WinFS1> {
  static Show(monster: LMEliteMonster): void {
    const frame = { prefabName: 'p/m/newAct/shenYu/v/dragVn/DrgMn2', size: { width: 650, height: 931 } };
    UIMgr.I.showWinFSmall1<DrgMn2>({ ...frame, title: MONSTER_NAMES[MonsterType.Mhzyjy] }, monster);
  }

  NodeAni!: Node;
  ShieldNode!: Node;
  ShieldLabelTime!: Label;
  nameLabel!: Label;
  sp_camp!: Sprite;
  Bar!: ProgressBar;
  LabelBar!: Label;
  RichDesc!: RichText;
  desc!: Label;
  rules!: RichText;

  private monster!: LMEliteMonster;
  /** The fight that was asked for still brings a reward. */
  private isRewarded = true;

  override onShow([monster]: [LMEliteMonster]): void {
    DragM.I.lockBtnFight = false;
    this.addEach([EId.On_FIGHT_RECEIVE_PROTO], this.onFightStart);
    this.addEach([EId.On_SYLM_End, EId.On_SYMap_Exit], this.colse);
    this.addEach([EId.On_SYMap_UpdatePlayerShow], this.showModel);
    this.addE(EId.On_SYLM_KillMonsterUpdate, this.onReply);
    this.addE(EId.On_SYLM_UpdateMonster, this.onChange);
    AiaCfg.I.showEffect(SHIELD, this.ShieldNode, 'loop');
    this.rules.string = Config.I.Cfg_ClientMsg_Data[limitOf(VeinSetting.eliteRules)]?.MSG ?? '';
    this.show(monster);
    askForWearers([monster]);
  }

  override onDestroy(): void {
    DragM.I.lockBtnFight = false;
  }

  private show(monster: LMEliteMonster): void {
    this.monster = monster;
    const row = Config.I.Cfg_SYLM_Monster[monster.Id];
    this.desc.string = Config.I.Cfg_ClientMsg_Data[row?.ShowDesc ?? 0]?.MSG ?? '';
    this.showModel();
    this.showChallenges();
    this.uptPerS();
  }

  private showModel(): void {
    const { monster } = this;
    showWearer(this.NodeAni, monster);
    this.nameLabel.string = wearerName(monster);
    setSprite(this.sp_camp, getCityTotemNamePath(monster.camp));
    this.showHealth();
  }

  private showHealth(): void {
    const share = DragM.I.getMonsterHpPer(DragM.I.healthOf(this.monster), this.monster.MaxHp);
    this.Bar.progress = share / 100;
    this.LabelBar.string = `${share}%`;
  }

  private showChallenges(): void {
    const left = Math.max(0, this.monster.ChallengeNum);
    const colour = left > 0 ? '#12a710' : '#ff3e40';
    this.RichDesc.string = `<color=#b87743>本次活动剩余挑战次数</c> <color=${colour}>${left}</c>`;
  }

  override uptPerS(): void {
    const left = this.monster ? this.monster.shield - ShenYM.I.getSYServerTime() : 0;
    this.ShieldNode.active = this.ShieldLabelTime.node.active = left > 0;
    if (left > 0) this.ShieldLabelTime.string = `魔化护盾持续${left}s`;
  }

  private onReply({ Id, Kill }: J2CSZLMChallenge): void {
    if (Id !== this.monster.Id) return;
    if (Kill === 1) this.colse();
    else this.showHealth();
  }

  private onChange(id: number): void {
    const monster = DragM.I.getMonsterById(id);
    if (!monster || id !== this.monster.Id) return;
    if (monster.Kill !== 1) {
      this.show(monster);
      return;
    }
    MsgToast.Show('已被其他玩家击败');
    this.colse();
  }

  on_fight_clicked(): void {
    const vein = DragM.I;
    if (vein.lockBtnFight) return;
    const weakest = vein.getMonsterById(vein.getMinHpMonsterId() ?? 0) ?? this.monster;
    const isWeaker = weakest.Id !== this.monster.Id && vein.healthOf(weakest) < vein.healthOf(this.monster);
    if (this.monster.ChallengeNum <= 0) MsgToast.Show('挑战次数不足');
    else if (!isWeaker) this.fight();
    else {
      const name = `<color=#FA72F8>【魔化】${escapeRichText(wearerName(weakest))}</c>`;
      MsgBox.Ask(`${name}的血量更低，依然要挑战当前目标吗？`, () => this.fight(), {
        btnCancel: { text: '否' },
        yes: '是',
      });
    }
  }

  private fight(): void {
    if (!DragM.I.isOpen()) {
      MsgToast.Show(OVER);
      return;
    }
    if (!this.isValid) return;
    this.isRewarded = DragM.I.getElitePartakeNum() < limitOf(VeinSetting.eliteRewards);
    DragN.I.c_C2JSZLMChallenge(this.monster.Id);
  }

  private onFightStart(): void {
    const hint = this.isRewarded ? '' : NO_REWARDS;
    comeBack(this.monster.Id, { lost: hint, won: hint });
    this.colse();
  }

  on_share_clicked(): void {
    const block = DragM.I.getLmBloackIdByCamp(ShenYM.I.getCampId());
    const name = wearerName(this.monster);
    if (!block) MsgToast.Show(OVER);
    else shareGrid(block, GridType.Dragon, name && `【魔化】${name}`);
  }

  showRules(): void {
    Views.Resume.ShowId(VEIN_RULES);
  }

  on_reward_clicked(): void {
    const { FightRewardId = 0, KillRewardId = 0 } = Config.I.Cfg_SYLM_Monster[this.monster.Id] ?? {};
    const groups = [['参与奖励', FightRewardId] as const, ['击败奖励', KillRewardId] as const];
    showRewards(groups, '魔化阵营精英被击败后，击败奖励会通过\n邮件发放，请注意查收');
  }
}
