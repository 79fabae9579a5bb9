import type { Sample } from '#m/cfg/tables/index';
import { GuideId, OperType } from '#s/m/newAct/shenYu/SYConfig';
import { SYStage, ZNPage } from '#s/m/newAct/shenYu/stages';
import { siteId } from './domainDungeon';

type Step = Partial<Sample<'Cfg_SY_GuideTask_Data'>[number]>;
const cell = (x: number, y: number) => `${x},${y}`;
const take = { Function: OperType.Capture, TipsContent: '点击占领' };

/** The first visit, on its own small map. */
const FIRST_VISIT: Record<number, Step> = {
  [GuideId.Self]: { Cell: cell(11, 14), TipsContent: '这里是你的领地' },
  [GuideId.Gress1]: { Cell: cell(11, 13), TipsContent: '向相邻的土地扩张' },
  [GuideId.Gress1 + 1]: take,
  [GuideId.Gress1 + 2]: { Cell: cell(11, 12), TipsContent: '神坛会产出圣物精华' },
  [GuideId.Gress1 + 3]: take,
  [GuideId.SYAltrJingong]: { TipsContent: '击败守卫，夺取神坛' },
  [GuideId.Altr2]: { TipsContent: '选择伙伴驻守，提升产量' },
  [GuideId.OperPrayer1]: { TipsContent: '开始祈祷' },
  [GuideId.AltrLvPet1]: { Cell: cell(11, 12), TipsContent: '收益已产生，点击领取' },
  [GuideId.SY_1011]: { Cell: cell(12, 13), TipsContent: '继续扩张领地' },
  [GuideId.SY_1011 + 1]: take,
  [GuideId.SY_1013]: { Cell: cell(6, 9), TipsContent: '前往真正的神域' },
};

/** Four cells: each camp has its own city and beast. */
const INNER: Record<number, Step> = {
  [GuideId.LKCtiy]: { Cell: '38,38|12,38|12,12|38,12', TipsContent: '这里是内域的阵营主城', NextID: 4002 },
  4002: { Cell: '34,30|19,34|15,19|30,15', TipsContent: '攻击阵营神兽，赢取奖励', NextID: 4003 },
  4003: { Cell: cell(25, 25), TipsContent: '云顶天宫将在此开启', NextID: GuideId.Self },
};

const DUNGEONS: Record<number, Step> = Object.fromEntries(
  [
    { first: GuideId.GQFB, stage: SYStage.WY },
    { first: GuideId.TGFB, stage: SYStage.NY },
  ].flatMap(({ first, stage }) =>
    [
      { site: 1, TipsContent: '选择相邻的据点，点击前往' },
      { site: 3, TipsContent: '击败据点上的敌人，获得积分' },
      { site: 8, TipsContent: '首领在此，与同伴合力攻打' },
    ].map(({ site, TipsContent }, at) => [
      first + at,
      { TipsContent, Param: `[${siteId(stage, site)}]`, NextID: first + at + 1 },
    ]),
  ),
);

const OWN_POSITION: Record<number, Step> = Object.fromEntries(
  [GuideId.GQFB, GuideId.TGFB].map((first) => [first + 3, { TipsContent: '分享位置，召集同伴' }]),
);

export const Cfg_SY_GuideTask: Sample<'Cfg_SY_GuideTask_Data'> = Object.entries({
  ...FIRST_VISIT,
  ...INNER,
  ...DUNGEONS,
  ...OWN_POSITION,
}).map(([Id, step]) => ({ Id: Number(Id), Force: 1, ...step }));

const BOOK: Record<ZNPage, string[]> = {
  [ZNPage.WY]: [
    '外域由四大阵营争夺。点击与本阵营相邻的土地，消耗行动值即可占领，并获得战功。有一条边相接才算相邻。',
    '与本阵营土地相邻的神坛，击败守卫即可占领。派伙伴祈祷，便会不断产出圣物精华。',
  ],
  [ZNPage.GQ]: [
    '外域第四天晚上八点，地图中央的关隘开启。各仙宗齐聚关隘，共同挑战镇守关隘的首领。',
    '造成的伤害越高，个人与仙宗的排名越靠前，奖励越丰厚。',
  ],
  [ZNPage.NY]: [
    '内域开启后，地图焕然一新，各阵营重新划分领地，神坛的产出更高。',
    '每个阵营都有一头守护神兽，攻击它便可获得奖励。',
  ],
  [ZNPage.TG]: [
    '云顶天宫是赛季的最终决战，四大阵营在此一决高下。',
    '内域结束后进入休战期，赛季排行榜结算，请及时领取排名奖励。',
  ],
};
const PICTURES: Record<ZNPage, number[]> = {
  [ZNPage.WY]: [1, 2],
  [ZNPage.GQ]: [3, 5],
  [ZNPage.NY]: [2, 4],
  [ZNPage.TG]: [5, 3],
};

export const Cfg_SY_GuideBook: Sample<'Cfg_SY_GuideBook_Data'> = Object.entries(BOOK).flatMap(([page, entries]) =>
  entries.map((Desc, at) => ({
    Id: 10 * Number(page) + at + 1,
    Page: Number(page),
    Desc,
    Img: `i/m/newAct/shenYu/guide/${PICTURES[Number(page) as ZNPage][at]}`,
  })),
);
