import { instantiate, isValid, type Node } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import type { AiaPly } from '#m/act/AiaPly';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE, AiaCfg } from '#m/cfg/AiaCfg';
import { CLIENT_SHOW_TYPE } from '#m/cfg/battleKinds';
import { Config } from '#m/cfg/Config';
import { MapCfg } from '#m/cfg/MapCfg';
import { MapMove } from '#m/map/MapMove';
import { AudEng, AudioEffectUri } from '#m/mgr/AudEng';
import { MapMgr } from '#m/mgr/MapMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { Views } from '#m/ui/Views';
import { numbersOf } from '#m/uts/itemTexts';
import { randomNum } from '#m/uts/numbers';
import { Now } from '#m/uts/serverClock';
import { TaskQueue, type TimerHandle } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';
import { TweenUtils } from '#m/uts/TweenUtils';
import { type J2CSZZoneAttack, Msg } from '#types/proto';
import { ShenYM } from '../../ShenYM';
import { SYConfig } from '../../SYConfig';
import { SYFBM } from '../SYFBM';
import { ABOVE_FIGURES } from './layers';

const WAIT = { name: 'SYFBE8066', sheet: 'e/zoo/ui_8066', label: 'p/m/sect/zoo/SpriteCd', y: -30, after: 300 };
const PERCENT = 0.01;

/** The boss on the dungeon's map: its figure, the wait for the next one, everybody's blows, and its rage. */
export class BossOnMap {
  mapAllVMMonsterIds: number[] = [];
  private _cur_bossId = 0;
  private is_repeat_attack = false;
  /** The boss whose guests have begun. */
  private joinedBoss = 0;
  private readonly striking = new WeakSet<AiaPly>();
  private _SYFBE8066Timeout: TimerHandle | null = null;
  private _BossViolentEffAin: AiaCom | null = null;

  /** @param siteOf the site on which another player's figure stands */
  constructor(private readonly siteOf: (figure: AiaPly) => number | null) {}

  /** On the map, with a scale of its own or that of its template. */
  addMonster({ x: X, y: Y }: { x: number; y: number }, refreshId: number, Id: number, scale = 0): void {
    if (this.mapAllVMMonsterIds.includes(Id)) {
      Tool.I.log(`怪物[${Id}]已存在,重复添加`);
      return;
    }
    const [IID = 0] = numbersOf(Config.I.Cfg_Refresh_Data[refreshId]?.MonsterIds ?? String(refreshId));
    const record = new Msg.S2CMonsterEnterMap({ Id, IID, X, Y, Fx: ACTION_DIRECT.RIGHT_DOWN });
    E.I.onE(EId.On_AddMonsterToMap, record, scale || (Config.I.Cfg_Monster_Data[IID]?.Scale || 100) * PERCENT, true);
    this.mapAllVMMonsterIds.push(Id);
  }

  private removeMonster(id: number): void {
    this.mapAllVMMonsterIds = this.mapAllVMMonsterIds.filter((each) => each !== id);
    if (MapMgr.I.units.getVMMonster(id)) E.I.onE(EId.On_DelMonsterFromMap, id, 0, 0);
  }

  /** @param isWaiting it is dead, and another will come */
  setBossToMap(isWaiting = false): void {
    const { boss, sites } = SYFBM.I;
    const id = boss.getBossId();
    if (isWaiting || !boss.isHaveBoss()) this.forgetBoss();
    if (isWaiting) this.setAnimalRage();
    else if (boss.isHaveBoss() && id && id !== this._cur_bossId && sites.getBossSite()) {
      this.forgetBoss();
      this._cur_bossId = id;
      this.addMonster(sites.getBossCellPos(), id, id);
      if (!MapMgr.I.units.getVMMonster(id)) Tool.I.log('syfb 添加boss失败！！！');
    }
    this.showBossHp();
    this.doCheckBossSiteAtk();
  }

  private forgetBoss(): void {
    if (this._cur_bossId) this.removeMonster(this._cur_bossId);
    this._cur_bossId = this.joinedBoss = 0;
  }

  showBossHp(): void {
    const figure = MapMgr.I.units.getVMMonster(this._cur_bossId);
    if (!figure) return;
    const { boss } = SYFBM.I;
    const most = boss.getBossMaxHp();
    const now = boss.getBossHp();
    const model = Object.assign(figure.roleModel, { MHp: most, Hp: now });
    model.d.Hp = most;
    model.d.NowHp = now;
    figure.setRoleModel(model);
  }

  // The wait for the next boss

  setAnimalRage(): void {
    if (!SYFBM.I.sites.getBossSite()) return;
    const shown = this.waitMark?.getChildByName('SpriteCd');
    if (shown) {
      this.refItldty(shown);
      return;
    }
    const cell = SYFBM.I.sites.getBossCellPos();
    TaskQueue.I.clearTimeout(this._SYFBE8066Timeout);
    this._SYFBE8066Timeout = TaskQueue.I.setTimeout(() => {
      ResMgr.I.getPrefab(
        WAIT.label,
        (prefab) =>
          AiaCfg.I.createAnimaForSheet(
            WAIT.sheet,
            (mark) => {
              const layer = MapCfg.I.actionLayer;
              if (!MapCfg.I.isEnterSYFBMap || !layer || this.waitMark || !SYFBM.I.boss.isRefreshing()) {
                mark.destroy();
                return;
              }
              mark.position = MapCfg.I.getPosByCell(cell.x, cell.y);
              layer.addChild(mark, 0, WAIT.name);
              const label = instantiate(prefab);
              label.y = WAIT.y;
              mark.addChild(label, 0, 'SpriteCd');
              this.refItldty(label);
            },
            this,
            'loop',
          ),
        this,
      );
    }, WAIT.after);
  }

  private get waitMark(): Node | null {
    return MapCfg.I.actionLayer?.getChildByName(WAIT.name) ?? null;
  }

  /** Counts down on the domain's clock, which can differ from the game server's. */
  private refItldty(label: Node): void {
    const left = (SYFBM.I.boss.getBossOcuppy()?.BossRefreshTime ?? 0) - ShenYM.I.getSYServerTime();
    const view = Views.SpriteCd.of(label);
    if (!view) return;
    view.LabelTime.timeFm = 'H时i分s秒';
    view.count('虚空来客倒计时', Now() + Math.max(0, left), () => this.delAnimalRage());
  }

  delAnimalRage(): void {
    TaskQueue.I.clearTimeout(this._SYFBE8066Timeout);
    this._SYFBE8066Timeout = null;
    this.waitMark?.destroy();
  }

  // Blows

  private get isFightable(): boolean {
    const { boss } = SYFBM.I;
    return MapCfg.I.isEnterSYFBMap && boss.isHaveBoss() && !boss.isDieBoss() && this._cur_bossId > 0;
  }

  onAttackResult(_answer: J2CSZZoneAttack, targetId: number): void {
    const role = MapMove.I.meRole;
    if (!role) return;
    if (SYFBM.I.isOnBossSite() && SYFBM.I.getAutoAttackBoss()) {
      if (this.is_repeat_attack) return;
      this.is_repeat_attack = true;
      this.attackRepeat();
      return;
    }
    this.is_repeat_attack = false;
    role.playAction(ACTION_TYPE.ATTACK, role.role.resourceDirect, 'once');
    if (targetId !== 0 && targetId !== this._cur_bossId) return;
    this.showBossHurtLabel(SYFBM.I.getAtk(true));
    AudEng.I.playEffectMusic(AudioEffectUri.effect16);
  }

  /** The own role strikes until it leaves, the boss falls, or the player wants to strike by hand. */
  private attackRepeat(): void {
    const role = MapMove.I.meRole;
    const goesOn = this.isFightable && SYFBM.I.isOnBossSite() && SYFBM.I.getAutoAttackBoss() && !role?.walking.isMove;
    this.is_repeat_attack = this.is_repeat_attack && goesOn;
    if (!this.is_repeat_attack || !role) return;
    this.strike(role, () => this.attackRepeat());
    this.showBossHurtLabel(SYFBM.I.getAtk(true));
    AudEng.I.playEffectMusic(AudioEffectUri.effect16);
  }

  /** Whoever stands beside the boss strikes it for as long as it lives. */
  otherAttackBoss(figure: AiaPly): void {
    if (!figure.isValid || figure.walking.isMove || !this.isFightable || this.striking.has(figure)) return;
    if (this.siteOf(figure) !== SYFBM.I.sites.getBossSite()) return;
    this.strike(figure, () => this.otherAttackBoss(figure));
    this.showBossHurtLabel(SYFBM.I.getAtk(false));
  }

  /** One who strikes already goes on by itself. */
  private strike(figure: AiaPly, next: () => void): void {
    this.striking.add(figure);
    const facing = SYFBM.I.sites.getBossDir(figure.roleCellSerial);
    figure.playAction(ACTION_TYPE.ATTACK, facing, 'once', () => {
      this.striking.delete(figure);
      if (figure.isValid) next();
    });
  }

  private showBossHurtLabel(damage: number): void {
    const boss = MapMgr.I.units.getVMMonster(this._cur_bossId);
    if (!boss) return;
    const offset = { x: randomNum(-40, 40), y: randomNum(0, 50) };
    TweenUtils.I.floats.rise(boss, damage, { kind: CLIENT_SHOW_TYPE.HURT, offset });
  }

  /** A boss has come: those who wait for it begin. */
  private doCheckBossSiteAtk(): void {
    if (!this.isFightable || this.joinedBoss === this._cur_bossId) return;
    this.joinedBoss = this._cur_bossId;
    const { seats, sites } = SYFBM.I;
    for (const { uid } of seats.getSitePlys(sites.getBossSite() ?? 0)) {
      const figure = MapMgr.I.getCharacter(uid);
      if (figure) this.otherAttackBoss(figure);
    }
  }

  // Rage

  /** The burst itself. Its site is cleared by the scene. */
  showViolent(): void {
    this.delBossViolentEff();
    const { x, y } = SYFBM.I.sites.getBossCellPos();
    const burst = new AiaCom(
      ...([SYConfig.BossViolentSkillId, ACTION_RES_TYPE.SKILL, ACTION_DIRECT.SHOW, ACTION_TYPE.STAND, 'once'] as const),
      () => this.delBossViolentEff(),
    );
    burst.scale = SYConfig.BossViolentEff_Scale;
    burst.position = MapCfg.I.getPosByCell(x, y);
    MapCfg.I.actionLayer?.addChild(burst, ABOVE_FIGURES + 11);
    this._BossViolentEffAin = burst;
  }

  delBossViolentEff(): void {
    if (isValid(this._BossViolentEffAin)) this._BossViolentEffAin.destroy();
    this._BossViolentEffAin = null;
  }

  clear(): void {
    for (const id of [...this.mapAllVMMonsterIds]) this.removeMonster(id);
    this._cur_bossId = this.joinedBoss = 0;
    this.is_repeat_attack = false;
    this.delAnimalRage();
    this.delBossViolentEff();
  }
}
