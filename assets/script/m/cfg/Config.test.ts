import { describe, expect, it, vi } from 'vitest';
import { listModules } from '#tools/lib/files';
import { Config } from './Config';
import { rawNamesOf, type TableData } from './TableStore';
import { tables } from './tables/index';

function configWith(Items: TableData['Items']): Config {
  const config = new Config();
  config.load({ Items });
  return config;
}

describe('the store', () => {
  it('parses a container entry on the first read only, and lets its bytes go', () => {
    const bytes = new TextEncoder().encode('..\ufeff[{"Id":7,"Name":"灵芝"}]..');
    const entry = { begin: 2, length: bytes.length - 4, suffix: 'json', data: bytes.buffer };
    const config = configWith({ Cfg_Map: entry, Cfg_ItemSource: entry });
    expect(config.Cfg_ItemSource_Data[7]).toMatchObject({ Name: '灵芝', Desc: '' });
    expect(config.Cfg_ItemSource_Data).toBe(config.Cfg_ItemSource_Data);
    expect(config.jsonData?.Items).toEqual({ Cfg_Map: entry });
  });

  it('holds every row once after a second load', () => {
    const config = new Config();
    expect([config.Cfg_Job_Data, config.initData('Cfg_Job')]).toEqual([[], undefined]);
    for (const RoleID of [1, 2]) {
      config.load({ Items: { Cfg_Job: JSON.stringify([{ RoleID }]) } });
      expect(config.Cfg_Job_Data.map((row) => row.RoleID)).toEqual([RoleID]);
    }
  });

  it.each(['<html>', '{"Id":1}', '[null]'])('logs the unreadable table %s once and takes it as empty', (text) => {
    const logged = vi.spyOn(console, 'error').mockImplementation(() => {});
    const config = configWith({ Cfg_Item: text });
    expect([config.Cfg_Item_Data, config.Cfg_Grade_Part_Item_Data]).toEqual([{}, {}]);
    expect(logged).toHaveBeenCalledOnce();
    logged.mockRestore();
  });

  it.each([
    ['', [1, 2, 3]],
    ['Type>Star', { 1: { 3: 2 }, 2: { 4: 3 } }],
    ['Star,Node', { '3_5': 1, '3_': 2, '4_0': 3 }],
    ['Type>', { 1: [1, 2], 2: [3] }],
  ])('indexes by "%s"', (keys, indexed) => {
    const rows = [
      { Id: 1, Type: 1, Star: 3, Node: 5 },
      { Id: 2, Type: 1, Star: 3 },
      { Id: 3, Type: 2, Star: 4, Node: 0 },
    ];
    const config = configWith({ Cfg_Any: JSON.stringify(rows) });
    config.initData('Cfg_Any', undefined, 'Id', undefined, false);
    expect(config.initData('Cfg_Any', undefined, keys, 'Id')).toEqual(indexed);
    expect(config.jsonData?.Items).toEqual({});
  });

  it.each([
    ['Cfg_GodTGRankPrize_Data', 'Cfg_GodTGRankPrize_AwardId'],
    ['Cfg_GodTGRankPrize_AwardId', 'Cfg_GodTGRankPrize_Data'],
  ] as const)('keeps a table for its second getter when %s is read first', (first, second) => {
    const config = configWith({ Cfg_GodTGRankPrize: '[{"Id":1,"Event":2,"Rank":"[1,0]"}]' });
    expect([Object.keys(config[first]).length, Object.keys(config[second]).length]).toEqual([1, 1]);
  });

  it('completes a short row once for all its getters, and takes a null for a missing field', () => {
    const config = configWith({ Cfg_Item: '[{"Id":7,"Name":null,"Level":2,"Extra":null}]' });
    expect(config.Cfg_Item_Data[7]).toMatchObject({ Name: '', Level: 2, Quality: 0, Extra: null });
    expect(config.Cfg_Grade_Part_Item_Data[0]?.[0]?.[2]).toBe(config.Cfg_Item_Data[7]);
  });

  it('gives cells and settings the types that are declared, whatever an export has made of them', () => {
    const config = configWith({
      Cfg_SeekingDragonPrize: [
        { Id: '1', Floor: 2, Prize: 50 },
        { Id: 2, Floor: '', Prize: 0 },
        { Prize: 60, Floor: '3|4', Id: 3 },
        { Id: '4', Prize: 70 },
      ],
      Cfg_Config_YanJia: [
        { CfgKey: 'DefaultSkin', CfgValue: 590 },
        { CfgKey: 'SuitSkillAttr', CfgValue: '7' },
      ],
    });
    expect(config.Cfg_SeekingDragonPrize_Data).toEqual([
      { Id: 1, Floor: 2, Prize: '50' },
      { Id: 2, Floor: 0, Prize: '' },
      { Id: 3, Floor: '3|4', Prize: '60' },
      { Id: 4, Floor: 0, Prize: '70' },
    ]);
    expect(config.Cfg_Config_YanJia).toMatchObject({ DefaultSkin: '590', SuitSkillAttr: 7, ItemSource: '' });
  });

  it('gives fresh rows of defaults that share nothing', () => {
    const config = new Config();
    config.initItem<{ PrizeItem: number[] }>('Cfg_VIP').PrizeItem.push(1);
    expect(config.initItem('Cfg_VIP', { Exp: 6 })).toMatchObject({ VIPLevel: 0, Exp: 6, PrizeItem: [] });
  });

  it('has a getter for every list of sample rows', async () => {
    const read = new Set(Object.entries(tables).flatMap(([name, table]) => [...rawNamesOf(name, table)]));
    const modules = await Promise.all(listModules('assets/table').map((file) => import(`${process.cwd()}/${file}`)));
    const sampled = modules.flatMap(Object.keys).filter((name) => name.startsWith('Cfg_'));
    expect(sampled).toContain('Cfg_Job');
    expect(sampled.filter((name) => !read.has(name))).toEqual([]);
  });
});

describe('tables with rules of their own', () => {
  it('indexes equipment below gold, and the first special pieces', () => {
    const piece = { ObjType: 7, EquipPart: 1, Level: 1 };
    const config = configWith({
      Cfg_Item: [
        { ...piece, Id: 1, Quality: 5 },
        { ...piece, Id: 2, Quality: 6, Type: 6 },
        { ...piece, Id: 3, Quality: 6, Type: 6, Level: 2 },
        { Id: 4, Quality: 6, ObjType: 8 },
      ],
    });
    expect(config.Cfg_Grade_Part_Item_Data).toEqual({ 7: { 1: { 1: config.GetCfgItem(1) } } });
    expect(config.Cfg_Grade_Part_Item_Data_S).toEqual({ 7: { 1: config.GetCfgItem(2) }, 8: {} });
  });

  it('merges skins, and takes mount offsets from the first table only', () => {
    const mount = (Id: number, OffsetY: string) => ({ Id, Type: 11, AnimId: String(Id * 10), OffsetY });
    const config = configWith({ Cfg_Skin: [mount(2, '5,-40'), mount(1, '')], Cfg_SkinGrade: [mount(3, '0,9')] });
    expect(config.SkinAnimIdOffsetMap).toEqual({ 10: 0, 20: -40 });
    expect(config.Cfg_SkinIds_Type_Dict).toEqual({ 11: [2, 1, 3] });
    expect(Object.keys(config.Cfg_Skin_Data)).toEqual(['1', '2', '3']);
  });

  it('spreads ranges of ranks and levels over keys', () => {
    const config = configWith({
      Cfg_GodRankPrize: [
        { ID: 1, RankType: 2, RankMin: 1 },
        { ID: 2, RankType: 2, RankMin: 4, RankMax: 5 },
      ],
      Cfg_GodTGRankPrize: [
        { Id: 1, Event: 3, Rank: '[1,0]' },
        { Id: 2, Event: 3, Rank: '[2,3]' },
      ],
      Cfg_Equip_ShenDuanLv: [{ Part: 1, MaxLev: 1 }, { Part: 1, MinLev: 5 }, { Part: 2 }],
    });
    expect(config.Cfg_GodRankPrize_AwardId).toEqual({ '2_1': 1, '2_4': 2, '2_5': 2 });
    expect(config.Cfg_GodTGRankPrize_AwardId).toEqual({ '3_1': 1, '3_2': 2, '3_3': 2 });
    expect(config._Cfg_GodTGRankPrize_MaxRank).toEqual({ 3: 3 });
    expect(Object.keys(config.Cfg_Equip_ShenDuanLv_AwardId)).toEqual(['1_0', '1_1', '1_5']);
  });

  it('works out the fight value of a set that states none', () => {
    const config = configWith({
      Cfg_Attr_Relation: [
        { Id: 1, FightValue: 0.5 },
        { Id: 2, FightValue: 4 },
      ],
      Cfg_Attribute: [{ Id: 1, Attr_1: 101, Attr_2: 10, GradeAdd: 5 }, { Id: 2 }],
      Cfg_Attr_PetA: [{ Id: 2, Attr_1: 100, FightValue: 777 }],
    });
    expect(config.Cfg_Attribute_Data[1]).toMatchObject({ FightValue: 90, GradeAdd: 5 });
    expect(config.Cfg_Attribute_Data[2]?.FightValue).toBe(777);
  });

  it('indexes all tasks under the type that the server uses', () => {
    const config = configWith({
      Cfg_LinkTask: [{ Id: 1, Type: 0 }],
      Cfg_ActTask: [{ Id: 1, Type: 300 }],
      Cfg_RebornTask: [
        { Id: 1, Type: 9, Reborn: '1|2' },
        { Id: 2, Type: 9, Reborn: '1' },
      ],
    });
    config.initTask();
    const indexed = Object.values(config.Cfg_AllTask_Data).map((row) => [row?.Type, row?.Id]);
    expect(indexed).toEqual([
      [18, 0],
      [5, 1],
      [6, 1],
      [9, 1],
    ]);
    expect(config.Cfg_AllTask_Data[config.getTaskKey(5, 1)]).toBe(config.Cfg_LinkTask_Data[1]);
    expect(config.Cfg_ActTask_Data[300]).toMatchObject([{ Id: 1, Type: 300 }]);
    expect(config.getRebornTask(1, 2)).toMatchObject([{ Id: 1 }]);
  });
});

describe('lookups', () => {
  it('chooses a reward by day, unless one row of the group has no days', () => {
    const group = (GroupId: number, lastDay: number) => [
      { GroupId, Items: 'late', MinDay: 8, MaxDay: lastDay, MinLevel: 1, MaxLevel: 50 },
      { GroupId, Items: 'early', MinDay: 1, MaxDay: 7, MinLevel: 51, MaxLevel: 99 },
    ];
    const config = configWith({ Cfg_ActRewardGroup: [...group(1, 30), ...group(2, 0)] });
    expect([1, 2, 3].map((id) => config.getActRwdByGroupId(id, 10, 7)?.Items)).toEqual(['early', 'late', undefined]);
  });

  it('answers limits by VIP level and prices by purchase', () => {
    const config = configWith({
      Cfg_LimitTimes: [{ LimitId: 1, MaxTimes: 3, CoinId: 9, VipFreeTimes: '1|2', VipBuyTimes: '5|6' }],
      Cfg_LimitTimesCoin: [{ Id: 9, Times: 1, Coin_Type: 2, Coin_Num: 20 }],
    });
    expect(config.getLimitTms(1)).toMatchObject({ freeT: 3, vipFreeT: 0, vipBuyT: 0 });
    expect(config.getLimitTms(1, 2)).toMatchObject({ vipFreeT: 2, vipBuyT: 6 });
    expect(config.getLimitTms(2)).toEqual({});
    expect([1, 2].map((purchase) => config.getBuyTmsCfg(1, purchase).itemNum)).toEqual([20, 0]);
  });

  it('finds the first fight scene of a kind by rising id', () => {
    const config = configWith({
      Cfg_FightScene: [
        { Id: 2, FBType: '14', FightReportWin: 2 },
        { Id: 1, FBType: 14, FightReportWin: 1, NoWait: 1 },
        { Id: 3, FBType: '20:5' },
      ],
    });
    expect([14, 15].map((kind) => config.getFightSceneReport(kind).FightReportWin)).toEqual([1, 0]);
    expect(config.Cfg_FightScene_NoWait).toEqual({ 14: true });
    expect(config._Cfg_FightScene_D[20]).toEqual({ 5: 3 });
  });
});
