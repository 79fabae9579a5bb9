import { Node, Sprite } from '#engine';
import { ACTION_DIRECT, ACTION_RES_TYPE, ACTION_TYPE } from '#m/cfg/actorKinds';
import { AiaMgr } from '#m/mgr/AiaMgr';
import { GmMgr } from '#m/mgr/GmMgr';
import { type RoleAttrs, RoleMD } from '#m/mgr/RoleMD';
import type { Samples } from '#m/ui/samples';
import { Now } from '#m/uts/serverClock';
import { setSprite } from '#m/uts/sprites';
import { AiaCom } from './AiaCom';
import type { AiaPly } from './AiaPly';
import { NPC } from './NPC';

const { RIGHT_UP, RIGHT_DOWN, LEFT_DOWN, LEFT_UP } = ACTION_DIRECT;
const FACINGS = [RIGHT_DOWN, LEFT_DOWN, RIGHT_UP, LEFT_UP];

function player(record: Partial<RoleAttrs>): AiaPly {
  return AiaMgr.I.getMeRoleNode(true, false, new RoleMD({ RoleId: 1, Nick: '青云子', ...record }));
}

function monster(id: number): AiaPly {
  const figure = new NPC(id, ACTION_RES_TYPE.PET);
  figure.showHealthBar(true);
  figure.hp = null;
  figure.hp = 100;
  figure.hp = 35;
  return figure;
}

function posed(figure: AiaPly, pose: (figure: AiaPly) => void): AiaPly {
  pose(figure);
  return figure;
}

/** Rows of four figures on a battle ground. */
function lineUp(rows: AiaPly[][]): void {
  const ground = new Node('figures');
  setSprite(ground.addComponent(Sprite), 'i/m/fightUI/map/valley', null, 'jpg');
  for (const [row, figures] of rows.entries()) {
    for (const [column, figure] of figures.entries()) {
      figure.setPosition(column * 175 - 262, 400 - row * 305);
      ground.addChild(figure);
    }
  }
  GmMgr.I.topUI.addChild(ground);
}

const WINGED = { Show_Wing_Skin: 4101, Show_FaZheng_Role: 4201, Show_Role_Title: 3_001_030 };
const RIDER = { RoleId: 2, Nick: '桃夭', Show_Horse_Skin: 3001, Show_Wing_Skin: 4102, Show_Role_Title: 300_400 };

function roles(): AiaPly[][] {
  const facing = (record: Partial<RoleAttrs>, action: ACTION_TYPE) =>
    FACINGS.map((direct) => posed(player(record), (figure) => figure.playAction(action, direct)));
  const plates = (figure: AiaPly) => {
    figure.famName = '1';
    figure.partName = '桃夭';
    figure.setInspire(2);
    figure.showHideChou(true);
    figure.showHealthBar(true);
    figure.fairyResID = 8001;
  };
  return [
    facing(WINGED, ACTION_TYPE.STAND),
    facing(RIDER, ACTION_TYPE.RUN),
    [
      posed(player({ FamilyName: '青竹堂', Show_Role_Skin: 1021, RealmLevel: 1 }), plates),
      posed(player(WINGED), (figure) => figure.setSufferAttack()),
      posed(player({ Show_Role_Skin: 1041, Show_Wing_Skin: 4105 }), (figure) => figure.setDeath(null, null, false)),
      posed(player({}), (figure) => figure.cleanAndRefuse(true)),
    ],
    [
      posed(player({ Show_Role_Skin: 1031 }), (figure) => figure.showFightNow()),
      posed(player({}), (figure) => figure.showGhost(true)),
      posed(player({ Show_Horse_Skin: 3005 }), (figure) => figure.setSufferAttack()),
      posed(player(WINGED), (figure) => figure.delayChangeToShow(true)),
    ],
  ];
}

function states(): AiaPly[][] {
  const shows: ((figure: AiaPly) => void)[] = [
    (figure) => figure.setAnger(3, 5),
    (figure) => figure.setStarSheildBar(6, 10),
    (figure) => figure.toRest(1),
    (figure) => figure.YiShangAtn(true),
    (figure) => figure.setBaoZhou(),
    (figure) => figure.setEye(1),
    (figure) => figure.doStarLink(true, 1, 0),
    (figure) => figure.initDBTX({ V: 5 }),
    (figure) => figure.eatName({ P: 1, Name: '赤尾狐', State: true }),
    (figure) => figure.showLoad(2, 30),
    (figure) => figure.setInvincible(true),
    (figure) => figure.setDisp(Now() + 90),
    (figure) => figure.addMonsterShield(new AiaCom(5107, ACTION_RES_TYPE.SKILL), Now() + 30),
    (figure) => figure.SJxKey(1),
    (figure) => figure.showSprint(),
    (figure) => figure.setHuiHunState(),
  ];
  const figures = shows.map((show, index) => posed(monster(index === 10 ? 2102 : 2001 + (index % 12)), show));
  return [0, 4, 8, 12].map((first) => figures.slice(first, first + 4));
}

export default {
  Figures: { needs: 'game', open: () => lineUp(roles()) },
  FigureStates: { needs: 'game', open: () => lineUp(states()) },
} satisfies Samples;
