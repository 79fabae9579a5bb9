import { instantiate } from '#engine';
import { GmMgr } from '#m/mgr/GmMgr';
import { ResMgr } from '#m/mgr/ResMgr';
import type { Samples } from '#m/ui/samples';
import { Now } from '#m/uts/serverClock';
import { DAY, HOUR } from '#m/uts/timeUnits';
import { Area3Gif } from '#s/m/newAct/thmGft/kinds';
import { FEAST } from '#table/feast';
import { ITEM } from '#table/items';
import { Msg } from '#types/proto';
import { ActM } from './ActM';
import { openActivity } from './EntranceByType';
import { Area, CONTAINER_KIND } from './kinds';
import { ActBube } from './v/ActBube';
import { ActCbB } from './v/rush/ActCbB';
import { ThmBtn } from './v/ThmBtn';

const query = { veteran: 1 };
const RUSH = 19_998;
const MORE_GROUP = 119_006;
const MOUNT_ICON = 30_000;

/** The festival's tasks have a ranking, so they stand in for a rush. */
function fillAreas(): void {
  const store = ActM.I();
  const at = (place: object) => new Msg.ActivityIcon(place);
  const child = store.getAcvitityData(FEAST.tasks);
  child.Icon.push(at({ Container: RUSH }));
  const box = (ActId: number, Name: string, Pos: Area, Icon: number, lasts: number) =>
    new Msg.Activity({ ActId, Name, EndTime: Now() + lasts, Icon: [at({ Pos, Icon })] });
  store.setActiveData([
    Object.assign(box(RUSH, '坐骑冲榜', Area.side, MOUNT_ICON, 9 * HOUR), { Type: CONTAINER_KIND }),
    ...Object.entries({ 1: '巅峰夺杯', 3: '掷骰寻宝', 4: '幸运转盘', 5: '夺旗大战' }).map(([step, name]) =>
      box(RUSH - Number(step), name, Area.top, 119_000 + Number(step), Number(step) * 0.6 * DAY),
    ),
    ...['超值特惠', '每日特惠'].map((name, at) =>
      Object.assign(box(RUSH - 7 - at, name, Area.second, 119_007 + at, 0), { ShowTagType: at }),
    ),
  ]);
}

function alone(name: string, fill: (node: ReturnType<typeof instantiate>) => void) {
  const open = () =>
    ResMgr.I.getPrefab(`p/m/newAct/com/${name}`, (prefab) => {
      const node = instantiate(prefab);
      GmMgr.I.defaultUI.addChild(node);
      fill(node);
    });
  return { query, open };
}

export default {
  UIAct: { query, open: fillAreas, look: ['UIAct'] },
  ActMore: { query, open: () => openActivity(MORE_GROUP) },
  ActCbB: alone('ActCbB', (node) => {
    const button = node.need('', ActCbB);
    button.stData(ActM.I().getAcvitityData(ActM.I().containersOf(FEAST.tasks)[0]), Area.side);
    button.resetQipao({ disFv: 1280, R: 3, selfData: { BasePrize: `${ITEM.lotus}:2`, RankMax: 3 } });
  }),
  ActBube: alone('ActBube', (node) => node.need('', ActBube).showText('神域已开启，速来争锋', 60_000)),
  ThmBtn: alone('ThmBtn', (node) => {
    const gift = { ...new Area3Gif(), GoodID: 1, State: 3, GoodName: '主题礼包', IconImg: 'theme-new' };
    node.need('', ThmBtn).setData({ ...gift, EndTime: Now() + HOUR }, true);
  }),
} satisfies Samples;
