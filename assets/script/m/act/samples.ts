/*
 * Provides two sample screens of figures for looking at by eye: one of players in different
 * outfits, facings and poses, one of monsters that each show a state or mark. player and monster
 * build the figures, posed applies one change to each, and roles and states arrange them in rows
 * of four. lineUp then places the rows on a background in the top layer of the interface.
 */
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
  // The record is spread last, so a sample may replace the default RoleId and Nick, as RIDER does.
  return AiaMgr.I.figureOf(new RoleMD({ RoleId: 1, Nick: '青云子', ...record }));
}

function monster(id: number): AiaPly {
  const figure = new NPC(id, ACTION_RES_TYPE.PET);
  figure.plates.showHealthBar(true);
  // Null clears the health, the next number sets the full amount, and the one after is damage, so
  // the bar runs down to 65 of 100.
  figure.hp = null;
  figure.hp = 100;
  figure.hp = 35;
  return figure;
}

/**
 * Hands the figure back, so that calls which return nothing can be used inside the array literals.
 */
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
      // The columns stand at -262, -87, 88 and 263, and the rows go down from 400 to 95, -210 and
      // -515, so the grid fits four by four.
      figure.setPosition(column * 175 - 262, 400 - row * 305);
      ground.addChild(figure);
    }
  }
  GmMgr.I.topUI.addChild(ground);
}

/**
 * By the rule of readTitle, 3,001,030 is the still title 300103, while the 300,400 of RIDER is an
 * animated one.
 */
const WINGED = { Show_Wing_Skin: 4101, Show_FaZheng_Role: 4201, Show_Role_Title: 3_001_030 };
const RIDER = { RoleId: 2, Nick: '桃夭', Show_Horse_Skin: 3001, Show_Wing_Skin: 4102, Show_Role_Title: 300_400 };

function roles(): AiaPly[][] {
  // Gives one row: the same record four times, each figure playing the action in another of the
  // FACINGS.
  const facing = (record: Partial<RoleAttrs>, action: ACTION_TYPE) =>
    FACINGS.map((direct) => posed(player(record), (figure) => figure.playAction(action, direct)));
  const plates = (figure: AiaPly) => {
    figure.plates.famName = '1';
    figure.plates.partName = '桃夭';
    figure.marks.setInspire(2);
    figure.marks.showHideChou(true);
    figure.plates.showHealthBar(true);
    figure.outfit.fairyResID = 8001;
  };
  return [
    facing(WINGED, ACTION_TYPE.STAND),
    facing(RIDER, ACTION_TYPE.RUN),
    [
      posed(player({ FamilyName: '青竹堂', Show_Role_Skin: 1021, RealmLevel: 1 }), plates),
      posed(player(WINGED), (figure) => figure.pose.setSufferAttack()),
      posed(player({ Show_Role_Skin: 1041, Show_Wing_Skin: 4105 }), (figure) =>
        figure.pose.setDeath(null, null, false),
      ),
      posed(player({}), (figure) => figure.cleanAndRefuse(true)),
    ],
    [
      posed(player({ Show_Role_Skin: 1031 }), (figure) => figure.marks.showFightNow()),
      posed(player({}), (figure) => figure.marks.showGhost(true)),
      posed(player({ Show_Horse_Skin: 3005 }), (figure) => figure.pose.setSufferAttack()),
      posed(player(WINGED), (figure) => figure.pose.delayChangeToShow(true)),
    ],
  ];
}

function states(): AiaPly[][] {
  // The position in this list decides both the place on the screen and the monster's id, so
  // inserting an entry shifts those after it.
  const shows: ((figure: AiaPly) => void)[] = [
    (figure) => figure.states.setAnger(3, 5),
    (figure) => figure.states.setStarSheildBar(6, 10),
    (figure) => figure.states.toRest(1),
    (figure) => figure.states.YiShangAtn(true),
    (figure) => figure.states.setBaoZhou(),
    (figure) => figure.states.setEye(1),
    (figure) => figure.states.doStarLink(true, 1, 0),
    (figure) => figure.states.initDBTX({ V: 5 }),
    (figure) => figure.states.eatName({ P: 1, Name: '赤尾狐', State: true }),
    (figure) => figure.marks.showLoad(2, 30),
    (figure) => figure.marks.setInvincible(true),
    (figure) => figure.marks.setDisp(Now() + 90),
    (figure) => figure.marks.addMonsterShield(new AiaCom(5107, ACTION_RES_TYPE.SKILL), Now() + 30),
    (figure) => figure.marks.SJxKey(1),
    (figure) => figure.marks.showSprint(),
    (figure) => figure.pose.setHuiHunState(),
  ];
  // The ids run from 2001 to 2012 and start again at the thirteenth entry. Index 10, the figure
  // made invincible, gets 2102 instead.
  const figures = shows.map((show, index) => posed(monster(index === 10 ? 2102 : 2001 + (index % 12)), show));
  // The four starts cover exactly sixteen entries; a seventeenth would be built but not displayed
  // unless another start is added.
  return [0, 4, 8, 12].map((first) => figures.slice(first, first + 4));
}

/**
 * The figures are built inside open, so nothing is created until a sample is opened.
 */
export default {
  Figures: { needs: 'game', open: () => lineUp(roles()) },
  FigureStates: { needs: 'game', open: () => lineUp(states()) },
} satisfies Samples;
