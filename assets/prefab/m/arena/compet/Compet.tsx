import { BigPage, Btn, Card, Picture, Plate, RoundBtn, Scroll, Text, tappable, use, view } from '#kit';
import { Tap } from '#m/cmp/Tap';
import { Head, Help } from '#prefab/com/widgets';
import { NamePlate, part, Stand } from '#prefab/m/arena/parts';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { ARENA_RULES } from '#s/m/match/ids';
import { Compet } from '#s/m/match/jjc/v/Compet';
import { RankP1 } from '#s/m/match/jjc/v/RankP1';
import { RankP2 } from '#s/m/match/jjc/v/RankP2';

const SEATS = [
  { x: 0, y: -74, scale: 0.92 },
  { x: -214, y: -108, scale: 0.72 },
  { x: 214, y: -108, scale: 0.72 },
];

const seat = (at: number) =>
  view(RankP1, (self) => (
    <node name={`seat${at + 1}`} x={SEATS[at].x} y={SEATS[at].y} active={false}>
      <Stand figure={self.figure} scale={SEATS[at].scale} />
      <node name="look" size={[150, 180]} y={90} with={[use(Tap, { handler: self.look })]} />
      <NamePlate first={{ ref: self.nick, x: 10 }} second={{ ref: self.power, x: 10 }} width={192} y={-52}>
        <sprite src={`i/com/g/paiming${at + 1}`} size={[46, 46]} x={-82} />
      </NamePlate>
      <Btn name="fight" node={self.btnFight} form="s" tone="red" text="挑战" onTap={self.fight} y={-112} />
    </node>
  ));

const opponent = view(RankP2, (self) => (
  <Picture ref={self.ground} size={[210, 320]} active={false}>
    <Plate solid size={[150, 40]} y={126}>
      <Text ref={self.rank} role="title" fontFamily="serif" fontSize={25} />
    </Plate>
    {tappable(<Head ref={self.head} y={46} />, { onTap: self.look })}
    <sprite node={self.killMark} src="i/m/arena/compet/kill" x={52} y={86} angle={-12} />
    <NamePlate first={{ ref: self.nick }} second={{ ref: self.power }} width={190} y={-44} />
    <Btn name="fight" node={self.btnFight} text="挑战" width={156} onTap={self.fight} y={-116} />
  </Picture>
));

export default view(Compet, (self) => (
  <BigPage name="Compet" grows="picture" gap={10}>
    <Picture src="i/m/arena/compet/top" size={[652, 500]}>
      <node pin={{ top: 0 }}>
        <Help msgId={ARENA_RULES} x={-288} y={-40} />
        <IconBtn name="first" src="i/m/arena/king" text="榜首名片" onTap={self.openFirst} x={-206} y={-62} />
        <IconBtn name="ranking" src="i/m/arena/ranking" text="排行榜" onTap={self.openRanking} x={176} y={-62} />
        <IconBtn name="prizes" src="i/m/arena/prizes" text="排名奖励" onTap={self.openPrizes} x={272} y={-62} />
      </node>
      {[1, 2, 0].map((at) => part(seat(at), RankP1, self.seats[at]))}
    </Picture>
    <Plate solid size={[652, 56]}>
      <Text ref={self.rank} role="title" fontFamily="serif" fontSize={26} x={-160} />
      <Text ref={self.power} role="light" fontSize={24} x={160} />
    </Plate>
    <Scroll horizontal name="rivals" content={self.rows} size={[652, 320]} gap={11} padding={0}>
      {opponent}
    </Scroll>
    <Card deep size={[652, 90]}>
      <Text text="剩余挑战次数：" fontSize={24} align="left" x={-300} />
      <Text ref={self.times} role="number" fontSize={28} x={-112} />
      <RoundBtn name="buy" kind="plus" onTap={self.buy} x={-56} />
      <Btn name="sweep" node={self.sweepBtn} tone="jade" text="扫荡" onTap={self.sweep} x={218} />
    </Card>
  </BigPage>
));
