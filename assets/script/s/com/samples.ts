import { Gallery } from '#dev/Gallery';
import { Config, rowsOf } from '#m/cfg/Config';
import { RoleM } from '#m/mgr/RoleM';
import { MsgToast } from '#m/ui/MsgToast';
import type { Samples } from '#m/ui/samples';
import { UIMgr } from '#m/ui/UIMgr';
import { wrapItem } from '#s/m/bag/ItemData_C';
import { FuncType } from '#s/m/grade/FuncType';
import { gearId, ITEM } from '#table/items';
import { WIDGET_ITEM } from '#table/widgets';
import { Msg } from '#types/proto';
import { AttrModel } from './attr/AttrModel';
import { CEquipM, EquipFuncId } from './equip/CEquipM';
import { BuyTmsTip } from './item/BuyTmsTip';
import { ItemDataDetail } from './item/ItemDataDetail';
import { InfEqHero } from './item/v/InfEqHero';
import { InfFuShi } from './item/v/InfFuShi';
import { ItmMin } from './item/v/ItmMin';
import { ItmPv } from './item/v/ItmPv';
import { Stone } from './item/v/Stone';
import { Stone1 } from './item/v/Stone1';
import { SutEqp } from './item/v/SutEqp';
import { Zhunhun } from './item/v/Zhunhun';
import { EquipToastData } from './notice/EquipToastData';
import { LevelUp } from './notice/LevelUp';
import { ZhanLiUp } from './notice/ZhanLiUp';
import { AddPry } from './v/AddPry';
import { ArrTip } from './v/ArrTip';
import { AttrDetail } from './v/AttrDetail';
import { BatXiL } from './v/BatXiL';
import { BuyTip } from './v/BuyTip';
import { BuyTip1 } from './v/BuyTip1';
import { ConnectTip } from './v/ConnectTip';
import { CSkTp1 } from './v/CSkTp1';
import { DItm } from './v/DItm';
import { EqItem } from './v/EqItem';
import { ItemSourcePanel } from './v/ItemSourcePanel';
import { MonSkl } from './v/MonSkl';
import { NodHed } from './v/NodHed';
import { PetPrp } from './v/PetPrp';
import { PrbShw } from './v/PrbShw';
import { RcdTip } from './v/RcdTip';
import { SkExtCot } from './v/SkExtCot';
import { SkUpHed } from './v/SkUpHed';

const query = { veteran: 1 };
const SECTIONS = 'p/com/bag/InfEqp/';

const sets = () => [4, 7, 10].map((part) => AttrModel.GetAttribute(gearId(2, part, 4)));
const heldRune = () => CEquipM.I.gBestStone(1);
const agreed = () => MsgToast.Show('已确认');

function withRow(itemId: number, use: (row: NonNullable<ReturnType<Config['GetCfgItem']>>) => void): void {
  const row = Config.I.GetCfgItem(itemId);
  if (row) use(row);
}

function showCells(page: Gallery): void {
  ['青莲仙衣', '流霞羽衣', '玄天道袍'].forEach((n, index) => {
    const skin = { i: 108_060 + index, n, q: 3 + index, goldCInfo: { Status: Number(index < 2) } };
    page.add('p/com/SkUpHed', SkUpHed, (head) => head.init(FuncType.FairyBoy, skin, index, 0));
  });
  for (const cost of [`${ITEM.pearl}:1`, `${ITEM.lotus}:5000`]) {
    page.add('p/com/SkExtCot', SkExtCot, (cell) => cell.init(cost, FuncType.FairyBoy));
  }
  [ITEM.greenPill, ITEM.pills, ITEM.goldPill].forEach((id, index) => {
    page.add('p/com/prop/PetPrp', PetPrp, (cell) => {
      cell.stData(id);
      cell.stSel(index === 0);
      cell.stDesc(`经验*${50 * 3 ** index}`);
      if (index === 0) cell.playEf();
    });
  });
  for (const item of [new Msg.ItemData({ IId: gearId(2, 1, 4), N: 1 }), null]) {
    page.add('p/com/bag/EqItem', EqItem, (slot) =>
      Object.assign(slot, { shType: 1 }).stData(item, new ItemDataDetail()),
    );
  }
  const portrait = rowsOf(Config.I.Cfg_HeadFrameSkin_Data)[0]?.Id;
  for (const Vip of [0, 6, 10, 13]) page.add('p/m/com/NodHed', NodHed, (head) => head.upUi({ Head: portrait, Vip }));
  page.add('p/com/bag/ItmMin', ItmMin, (icon) => icon.SetData(ITEM.phoenixFeather));
  for (const ItemId of [ITEM.ruby, gearId(2, 10, 4)]) {
    page.add('p/com/bag/DItm', DItm, (row) => row.sData({ ItemId, Have: 3, Max: 4 }));
  }
  page.add('p/m/com/AddPry', AddPry, (line) => line.setData3(2, '攻击', 1200, 150, true));
  page.add('p/m/com/AddPry', AddPry, (line) =>
    line.setData5(0, '进阶属性', 12, 2, false, undefined, undefined, 1, true),
  );
}

function showSections(page: Gallery): void {
  const part = { Pos: 1, ItemId: gearId(2, 1, 3), MosaicInfo: [{ Id: heldRune(), Typ: 1 }] };
  CEquipM.I.sEquipData({ FuncId: EquipFuncId.TXHT, EquipData: [part] });
  page.add(`${SECTIONS}Stone`, Stone, (section) => section.sData([ITEM.ruby, ITEM.sapphire]), true);
  page.add(`${SECTIONS}Stone1`, Stone1, (section) => section.sData(1), true);
  page.add(
    `${SECTIONS}SutEqp`,
    SutEqp,
    (section) => {
      section.setData(wrapItem({ IId: gearId(2, 1, 5) }));
      section.addOneSuit({ id: 2, attrs: sets()[0].attrs }, true, false, 2);
    },
    true,
  );
  const [suit] = Config.I.Cfg_Equip_ZhuHun_Suit_Data;
  page.add(
    `${SECTIONS}Zhuhun`,
    Zhunhun,
    (section) => {
      section.sData(
        { MingHunID: 1, Level: 3 },
        suit ? { [suit.SuitId]: { Level: 1 } } : {},
        0,
        section.node.children[0],
      );
    },
    true,
  );
}

function showPowerRise(): void {
  const { FightValue } = RoleM.I.d;
  ZhanLiUp.Show(FightValue);
  ZhanLiUp.Show(FightValue + 120);
}

export default {
  growth: { query, open: () => UIMgr.I.showWindowFrameBig({ prefabName: 'p/dev/GrowthSheet' }) },
  smallCells: {
    query,
    open: () => Gallery.Show(showCells),
    except: [{ kind: 'stale', at: 'PetPrp/count', because: 'the pages that hold the cells keep them up to date' }],
  },
  equipSections: { query, open: () => Gallery.Show(showSections) },
  ItemSourcePanel: { needs: 'game', open: () => ItemSourcePanel.Show(ITEM.silver) },
  AttrDetail: {
    needs: 'game',
    open: () => AttrDetail.Show(sets(), '为角色加成属性', ['天仙激活属性', '天仙升级属性', '天仙觉醒属性']),
  },
  ArrTip: {
    needs: 'game',
    open: () =>
      ArrTip.Show([
        { t: '升级属性', a: sets()[2] },
        { t: '套装效果', desc: '受到的伤害降低5%' },
      ]),
  },
  RcdTip: {
    open: () => RcdTip.Show({ str: '<color=#12a710>{1}</c>秒后开始自动挑战', time: 60, togCall: agreed }),
  },
  BuyTip: { query, open: () => BuyTip.Show('Sample', ITEM.feather, agreed, agreed) },
  BuyTip1: { needs: 'game', open: () => BuyTip1.Show('Sample', ITEM.ingot, 200, ITEM.talisman, 10, agreed) },
  BuyTmsTip: {
    needs: 'game',
    open: () =>
      BuyTmsTip.Show(
        rowsOf(Config.I.Cfg_LimitTimes_Data)[0].LimitId,
        () => ({ id: ITEM.ingot, num: 50, left: 1 }),
        agreed,
      ),
  },
  ItmPv: { query, open: () => withRow(WIDGET_ITEM.ridingCasket, ItmPv.Show) },
  ItmPvRobes: { query, open: () => withRow(WIDGET_ITEM.robeCasket, ItmPv.Show) },
  InfFuShi: { query, open: () => InfFuShi.Show(0, heldRune(), true) },
  InfEqHero: { needs: 'game', open: () => InfEqHero.Show(wrapItem({ IId: gearId(2, 10, 4) }), 2, null) },
  CSkTp1: {
    needs: 'game',
    open: () =>
      CSkTp1.Show(
        { icon: 2, name: '九天玄火', lv: 0 },
        '主动技能',
        false,
        '对敌方全体造成<color=#46ff69>180%</c>的伤害。',
        '等级达到<color=#FF3E40>30</c>级',
      ),
  },
  PrbShw: { needs: 'game', open: () => PrbShw.Show(101, ITEM.pearl, '', { x: 257, y: 0 }) },
  BatXiL: { needs: 'game', open: () => BatXiL.Show({ LV: 5, next: [{ k: 1 }, { k: 2 }, { k: 3 }] }) },
  ConnectTip: { open: () => ConnectTip.Show('网络连接已断开，是否重新连接？') },
  MonSkl: { open: () => MonSkl.Show(1) },
  ZhanLiUp: { needs: 'game', open: showPowerRise },
  LevelUp: { query, open: () => LevelUp.Show(RoleM.I.getSLevel() - 1) },
  EquipToast: {
    needs: 'game',
    open: () => withRow(gearId(1, 1, 4), (row) => EquipToastData.ShowBagChangeEqiupTost(1, row)),
  },
} satisfies Samples;
