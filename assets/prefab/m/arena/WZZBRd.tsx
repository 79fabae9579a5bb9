import { BigPage, Card, Column, Heading, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { part } from '#prefab/m/arena/parts';
import { WZZBRd } from '#s/m/arena/v/king/WZZBRd';
import { WZZBRI } from '#s/m/arena/v/king/WZZBRI';
import { WZZBRW } from '#s/m/arena/v/king/WZZBRW';
import { Emblem, rankRow } from './firstRows';

const prize = view(WZZBRW, (self) => (
  <node name="prize" size={[122, 250]}>
    <Card node={self.ground} size={[122, 250]} />
    <Emblem self={self} y={66} scale={1.2} />
    <Text ref={self.levelName} fontSize={20} />
    <ItemRow name="reward" y={-66} />
  </node>
));

const FIVE = [0, 1, 2, 3, 4];

export default view(
  WZZBRd,
  (self) => (
    <BigPage name="WZZBRd" grows="weeks prizes" most={110} gap={14}>
      <Heading text="上周前五" />
      <Card deep name="weeks" size={[652, 470]}>
        <Column size={[590, 440]} gap={0} layout={{ resizeMode: 'children' }} pin={{ top: 15, bottom: 15 }}>
          {FIVE.map((at) => part(rankRow, WZZBRI, self.rows[at]))}
        </Column>
      </Card>
      {part(rankRow, WZZBRI, self.own)}
      <Heading text="段位奖励" />
      <Card deep name="prizes" size={[652, 280]}>
        {FIVE.map((at) => part(prize, WZZBRW, self.prizes[at], { x: 126 * (at - 2) }))}
      </Card>
    </BigPage>
  ),
  { BtnStrs: '周榜奖励' },
);
