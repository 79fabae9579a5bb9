import { art, Bar, BigPage, Btn, Card, COLOR, Picture, Plate, place, Row, Scroll, Text, tappable, view } from '#kit';
import { Countdown, Head, Help } from '#prefab/com/widgets';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { ZSZZ_RULES } from '#s/m/newAct/zszz/ids';
import { FArea } from '#s/m/newAct/zszz/v/FArea';
import { ZSZone } from '#s/m/newAct/zszz/v/ZSZone';

const PHASES = [
  ['报名', 'teal'],
  ['积分赛', 'blue'],
  ['淘汰赛', 'red'],
  ['争霸', 'amber'],
] as const;

const zone = view(ZSZone, (self) =>
  tappable(
    <node name="zone" size={[196, 196]}>
      <sprite ref={self.emblem} size={[132, 132]} y={24} />
      <sprite ref={self.SpName} y={-44} />
      <Text ref={self.LabNum} role="title" fontSize={27} x={82} y={-42} />
      <Plate solid size={[190, 32]} y={-78}>
        <Text ref={self.LabLv} role="light" fontSize={18} size={[176, 26]} />
      </Plate>
      <Plate solid node={self.Node2} size={[120, 32]} y={-78}>
        <Text role="light" fontSize={19} color={COLOR.gold} text="未开启" />
      </Plate>
      <Head ref={self.SpHead} side={54} x={-66} y={66} />
    </node>,
    { onTap: self.enter },
  ),
);

export default view(FArea, (self) => {
  const dates = [self.LabSign, self.LabJifen, self.LabTaotai];
  return (
    <BigPage name="FArea" grows="zones" gap={12}>
      <Card deep name="season" node={self.NodeJD} size={[652, 204]}>
        <Text ref={self.LabSeason} role="heading" fontSize={30} y={74} />
        <Text ref={self.LabSeasonT} role="caption" y={42} />
        <Help msgId={ZSZZ_RULES.zones} x={290} y={68} />
        <Bar ref={self.Bar} size={[480, 22]} tone="amber" y={-14}>
          {PHASES.map(([text, tone], at) => (
            <node name={`phase${at}`} node={self.marks[at]}>
              <sprite src={art(`medal-${tone}`)} size={[64, 64]} />
              <Text role="title" fontSize={text.length > 2 ? 17 : 22} text={text} />
              <Text ref={dates[at]} role="number" fontSize={19} y={-48} />
            </node>
          ))}
        </Bar>
        <Row name="time" node={self.NodeTime} y={-84} gap={4}>
          <Text text="即将开启：" />
          <Countdown ref={self.timeDw} timeFm="d天H时i分s秒" />
        </Row>
      </Card>
      <Scroll
        grid
        name="zones"
        content={self.zones}
        size={[652, 574]}
        gap={10}
        padding={86}
        ground={<Picture src="i/m/newAct/zszz/zones" />}
      >
        {place(zone, { active: false })}
      </Scroll>
      <Row gap={18}>
        <IconBtn name="BtnPreView" src="i/m/newAct/zszz/icon_prizes" text="奖励预览" onTap={self.openPrizes} />
        <IconBtn name="BtnPrize" src="i/m/newAct/zszz/icon_season" text="赛季珍藏" onTap={self.openSeasonPrize} />
        <IconBtn name="BtnBag" src="i/m/newAct/zszz/icon_shop" text="诸神商店" onTap={self.openShop} />
        <IconBtn name="SpFST" src="i/m/newAct/zszz/icon_terrace" text="封神台" onTap={self.openTerrace} />
        <IconBtn
          name="BtnAward"
          node={self.BtnAward}
          src="i/m/newAct/zszz/icon_award"
          text="赛季奖励"
          onTap={self.openAward}
        />
      </Row>
      <Btn name="BtnEnter" node={self.BtnEnter} form="l" text="前往比赛" onTap={self.enter} />
    </BigPage>
  );
});
