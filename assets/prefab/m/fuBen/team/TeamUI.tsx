import {
  Badge,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Heading,
  Picture,
  Plate,
  RoundBtn,
  Row,
  Tabs,
  Text,
  TitlePlate,
  tappable,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Medallion } from '#prefab/m/main/parts';
import { Dot } from '#prefab/m/redDot/RedDot';
import { TEAM_TABS } from '#s/m/fuBen/team/tabs';
import { TeamUI } from '#s/m/fuBen/team/v/TeamUI';
import { RId } from '#s/m/redDot/RId';

export default view(TeamUI, (self) => (
  <BigPage name="TeamUI" grows="picture">
    <Tabs
      texts={TEAM_TABS.map(({ name }) => name)}
      tabWidth={156}
      refs={TEAM_TABS.map((_, at) => self.tabs[at])}
      onChange={self.onTab}
    />
    <Picture ref={self.background} size={[BIG.width, 540]}>
      <TitlePlate label={{ ref: self.title }} pin={{ top: 16 }} />
      <RoundBtn kind="help" x={-284} pin={{ top: 12 }} onTap={self.help} />
      <Medallion name="ranking" icon="rank" text="排行" x={268} pin={{ top: 16 }} onTap={self.openRanking} />
      <Medallion name="lineUp" icon="ally" text="阵容" x={268} pin={{ top: 120 }} onTap={self.lineUp}>
        <Dot id={RId.TeamUnit_Red} x={28} y={30} />
      </Medallion>
      {tappable(
        <Plate name="first" solid size={[600, 60]} pin={{ bottom: 16 }}>
          <sprite src="i/com/g/paiming1" size={[48, 48]} x={-262} />
          <Text ref={self.firstName} role="light" fontSize={23} align="left" size={[260, 32]} x={-226} />
          <Text ref={self.firstRecord} role="count" color={COLOR.gold} fontSize={22} align="right" x={280} />
        </Plate>,
        { onTap: self.openFirst },
      )}
    </Picture>
    <Heading text="奖励预览" />
    <Card deep size={[BIG.width, 132]}>
      <ItemRow node={self.prizes} side={98} gap={24} />
    </Card>
    <Card size={[BIG.width, 84]}>
      <Text text="最佳记录：" align="left" x={-300} />
      <Text ref={self.record} role="number" fontSize={22} align="left" size={[210, 32]} x={-188} />
      <Text text="剩余次数：" align="left" x={80} />
      <Text ref={self.times} role="number" fontSize={25} x={210} />
      <node node={self.buyGlow} x={272} />
      <RoundBtn name="buy" kind="plus" x={272} onTap={self.buy} />
    </Card>
    <Row gap={48}>
      <Btn name="sweep" node={self.sweepBtn} text="快速扫荡" tone="jade" form="l" onTap={self.sweep}>
        <Badge node={self.sweepDot} x={106} y={28} />
      </Btn>
      <Btn name="match" node={self.matchBtn} text="匹配队友" form="l" onTap={self.match}>
        <Badge node={self.matchDot} x={106} y={28} />
      </Btn>
    </Row>
  </BigPage>
));
