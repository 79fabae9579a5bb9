import { Node } from '#engine';
import { AiaCfg } from '#m/cfg/AiaCfg';
import { Config } from '#m/cfg/Config';
import { MapType } from '#m/cfg/mapKinds';
import { RoleM } from '#m/mgr/RoleM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import type { SHurtRank } from '#s/m/com/v/SHurtRank';
import { BossM } from '../../BossM';
import { monsterOnMap } from '../../roleInScene';
import { SceneBossInfo } from '../../SceneBossInfo';
import type { BosBlg } from '../com/BosBlg';
import type { CBossB } from '../com/CBossB';

const SHIELD = { name: 'bossShield', y: 100 };

/** The world boss's scene: ownership panel, damage rank, dice and the common bar. */
export class BossWs extends CmpBse {
  BosBlgInst!: BosBlg;
  CBossBInst!: CBossB;
  hurtRank!: SHurtRank;

  override onLoad(): void {
    const { WorldDropPrize, WorldOwnerPrize, WorldLuckyPrize } = Config.I.Cfg_Boss_CfgCfg_Data;
    this.CBossBInst.BosBlgInst = this.BosBlgInst;
    this.BosBlgInst.sRwd(WorldDropPrize, WorldOwnerPrize, WorldLuckyPrize);
  }

  override onEnable(): void {
    this.addEach([EId.On_WBInfoUpt, EId.On_WBOwnerUpt, EId.On_WorldBossEnd, EId.On_InitMonsterToMap], this.uBsInfo);
    this.addE(EId.On_MonsterEnterMap, this.uBsInfo);
    this.addE(EId.On_WBRankUpt, this.showRank);
    this.uBsInfo();
    this.showRank();
  }

  override onDisable(): void {
    E.I.remAll(this);
  }

  private uBsInfo(): void {
    const { wbInfo, wbOwner, wbLevel, isWorldOver } = BossM.I;
    const { Id = 0, IID = 0, Hp = 0, MHp = 0, Hp1 = 0, MHp1 = 0 } = (!isWorldOver && wbInfo) || {};
    const boss = { InstanceType: MapType.JJBOSS, Id, BossId: wbLevel.MonsterId || IID, BLv: `${wbLevel.Level}级` };
    const info = new SceneBossInfo({ ...boss, Hp, MHp, Hp1, MHp1 }, Hp ? wbOwner : null);
    this.BosBlgInst.uptUI(info);
    this.CBossBInst.setSbf(info);
    showShield(monsterOnMap(info.BossId), Hp1 > 0);
  }

  private showRank(): void {
    const { wbRank } = BossM.I;
    const own = wbRank.findIndex(({ UserId }) => UserId === RoleM.I.d.UserId);
    this.hurtRank.uptDt(wbRank.map(({ Nick, World, Damage }) => ({ Nick, World, RankValue: Damage })));
    this.hurtRank.setMyHurt(own + 1, wbRank[own]?.Damage ?? 0);
  }
}

function showShield(figure: Node | undefined, stands: boolean): void {
  const shown = figure?.getChildByName(SHIELD.name);
  if (!stands) shown?.destroy();
  if (!figure || !stands || shown) return;
  const holder = Object.assign(new Node(SHIELD.name), { y: SHIELD.y });
  figure.addChild(holder);
  AiaCfg.I.showEffect('e/boss/shield', holder, 'loop');
}
