import { act, type Label, type Node, Sprite } from '#engine';
import { AiaCom } from '#m/act/AiaCom';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { Config } from '#m/cfg/Config';
import { GmMgr } from '#m/mgr/GmMgr';
import { OpenLmtM } from '#m/mgr/OpenLmtM';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { CmpBse } from '#m/ui/CmpBse';
import { UI_PH } from '#m/ui/UICfg';
import { UIMgr } from '#m/ui/UIMgr';
import { numbersOf } from '#m/uts/itemTexts';
import { randomNum } from '#m/uts/numbers';
import { GuideM } from '#s/m/guide/GuideM';
import { Bottom1 } from '#s/m/main/Bottom1';
import { FUNCTION } from '#s/m/main/functionIds';
import { RedDot } from '#s/m/redDot/RedDot';
import { RId } from '#s/m/redDot/RId';
import { openBig } from '#s/uts/openBig';
import { S_PanN, SectFn, SectJob, SectTab } from '../../ids';
import { SectM } from '../../SectM';
import { toggleWindow } from '../../windows';

interface Building {
  button: 'b_XD' | 'b_JZ' | 'b_XF' | 'b_DX' | 'b_ZZ' | 'b_MC' | 'b_SS';
  window: string;
  opensWith: number;
  /** Of the sect’s window, which two buildings share. */
  tab?: SectTab;
  badge?: number;
}

const BUILDINGS: Record<S_PanN, Building> = {
  [S_PanN.P_XD]: {
    button: 'b_XD',
    window: UI_PH.SectPan,
    opensWith: FUNCTION.sect,
    tab: SectTab.hall,
    badge: RId.Sect_SceneHall,
  },
  [S_PanN.P_JZ]: { button: 'b_JZ', window: 'p/m/sect/SFamPan', opensWith: SectFn.family, badge: RId.Sect_SceneFam },
  [S_PanN.P_XF]: {
    button: 'b_XF',
    window: UI_PH.SectPan,
    opensWith: SectFn.skills,
    tab: SectTab.skills,
    badge: RId.Sect_SceneSkill,
  },
  [S_PanN.P_DX]: { button: 'b_DX', window: UI_PH.SWarPan, opensWith: SectFn.contest },
  [S_PanN.P_ZZ]: { button: 'b_ZZ', window: UI_PH.SMthPan, opensWith: SectFn.mountains, badge: RId.Sect_SceneZZ },
  [S_PanN.P_MC]: { button: 'b_MC', window: UI_PH.ZooP, opensWith: SectFn.park, badge: RId.SceneMC },
  [S_PanN.P_SS]: { button: 'b_SS', window: UI_PH.SSSPan, opensWith: SectFn.godBeast, badge: RId.Sect_SceneSS },
};

const NEST = '-800|990';
const FLIGHT_ENDS = ['560|380', '560|40', '520|-420', '160|-860'];
/** Beyond this x a flight ends at its right end, else at its foot. */
const STEEP = 180;
const [COVERED, UNCOVERED] = [1, 2] as const;

/** The sect's home: seven buildings above the clouds. */
export class SScene extends CmpBse {
  declare static readonly I: SScene | null;

  static Show(): void {
    UIMgr.I.showPrefab('p/m/sect/SScene', GmMgr.I.sectUI);
  }

  clouds: Node[] = [];
  birds: Node[] = [];
  b_XD!: Node;
  b_JZ!: Node;
  b_XF!: Node;
  b_DX!: Node;
  b_ZZ!: Node;
  b_MC!: Node;
  b_SS!: Node;
  b_close!: Node;
  fly_path = FLIGHT_ENDS.map((End_pos) => ({ Start_pos: NEST, End_pos }));
  /** The statue, and its title. */
  d_DX!: Node;
  d_Title!: Node;
  n_SSXX!: Node;
  sectName!: Label;

  /** By bird. */
  private readonly curPaths = [0, 0];
  private statueOf = -1;

  override start(): void {
    if (Bottom1.I) Bottom1.I.isSect = false;
    UIMgr.I.SSceneOpenState = true;
    UIMgr.I.sceneCondition(COVERED);
    for (const [tab, { button, badge }] of Object.entries(BUILDINGS)) {
      UIMgr.I.clk(this[button], () => this.cTab(Number(tab)), this);
      if (badge) RedDot.Add(badge, this[button].need('plate'), { x: 70, y: 16 });
    }
    const beast = Config.I.Cfg_Monster_Data[Config.I.Cfg_SectBoss_Data[1]?.BossId ?? 0];
    if (beast)
      this.n_SSXX.addChild(
        new AiaCom(beast.AnimId, ACTION_RES_TYPE.HORSE, ACTION_DIRECT.SHOW, ACTION_TYPE.RIDE_ATTACK),
      );
    for (const [at, cloud] of this.clouds.entries()) {
      const drift = (by: number) => act.moveTo(14 + 4 * at, cloud.x + by, cloud.y);
      cloud.runAction(act.repeatForever(act.sequence(drift(at ? -220 : 220), drift(0))));
    }
    this.addEach([EId.On_SectInfo, EId.On_Role_LevelUp], this.draw);
    this.draw();
    this.guide();
  }

  override onDestroy(): void {
    if (SScene.I) return;
    UIMgr.I.SSceneOpenState = false;
    UIMgr.I.sceneCondition(UNCOVERED);
  }

  override update(dt: number): void {
    super.update(dt);
    for (const [at, bird] of this.birds.entries()) this.fly(at, bird);
  }

  cTab(tab: S_PanN): void {
    const { window, opensWith, tab: page } = BUILDINGS[tab];
    if (page === undefined) toggleWindow(window, opensWith);
    else if (OpenLmtM.CalcLimit(opensWith)) openBig(window, page);
  }

  private draw(): void {
    const model = SectM.I;
    const { Name = '仙宗', Leader = 0 } = model.SectInfo ?? {};
    this.sectName.string = Name;
    for (const { button, opensWith, badge } of Object.values(BUILDINGS)) {
      this[button].need('icon', Sprite).grey = Boolean(badge) && !OpenLmtM.CalcLimit(opensWith, false);
    }
    this.n_SSXX.active = !this.b_SS.need('icon', Sprite).grey;
    if (Leader === this.statueOf) return;
    this.statueOf = Leader;
    model.showLeader(false, this.d_DX, 0.62);
    model.nodeAvatar?.plates.showHideTitle(false);
    model.showTitle(Leader ? SectJob.master : 0, this.d_Title);
  }

  /** One frame of its flight. */
  private fly(at: number, bird: Node): void {
    const path = this.fly_path[this.curPaths[at]];
    if (!path) return;
    const [[sx, sy], [ex, ey]] = [numbersOf(path.Start_pos), numbersOf(path.End_pos)];
    if (ex > STEEP ? bird.x >= ex : bird.y <= ey) {
      this.curPaths[at] = randomNum(0, this.fly_path.length - 1);
      bird.setPosition(-800, 990);
    }
    const [dx, dy] = [ex - sx, ey - sy];
    if (dx > dy) bird.setPosition(bird.x + 2, bird.y + dy / (dx / 2));
    else bird.setPosition(bird.x + dx / (dy / 2), bird.y + 2);
  }

  private guide(): void {
    const guide = GuideM.I;
    if (!guide.Doing || guide.funcId === FUNCTION.sect || guide.getTaskS()) return;
    const building = Object.values(BUILDINGS).find(({ opensWith }) => opensWith === guide.funcId);
    // The god beast's own window goes on with its guide.
    const NCom = guide.funcId !== SectFn.godBeast;
    E.I.onE(EId.On_XSYD, building ? [{ Node: this[building.button], tips: '点击进入', NCom }] : []);
  }
}
