import { BigPage, Btn, Card, Check, COLOR, Picture, place, RoundBtn, Row, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Help } from '#prefab/com/widgets';
import { part } from '#prefab/m/arena/parts';
import { Dot } from '#prefab/m/redDot/RedDot';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { KING_RULES } from '#s/m/match/ids';
import { KStar } from '#s/m/match/king/v/KStar';
import { WZZB } from '#s/m/match/king/v/WZZB';
import { RId } from '#s/m/redDot/RId';
import players from './com/WZPlay';
import stars from './com/WZStar';

export default view(WZZB, (self) => (
  <BigPage name="WZZB" grows="picture" gap={10}>
    <Picture src="i/m/arena/wzzb/top" size={[652, 680]}>
      <node pin={{ top: 0 }}>
        {part(stars, KStar, self.stars, { y: -140, scale: 1.1 })}
        <Help msgId={KING_RULES} x={-168} y={-42} />
        <IconBtn name="king" src="i/m/arena/king" text="最强王者" onTap={self.openKing} x={-266} y={-68}>
          <Dot id={RId.Arena_WZZB_Moba_ZQWZ} x={30} y={38} />
        </IconBtn>
        <IconBtn name="ranking" src="i/m/arena/ranking" text="当前排行" onTap={self.openRanking} x={266} y={-68} />
        <IconBtn name="levels" src="i/m/arena/prizes" text="段位大奖" onTap={self.openLevels} x={266} y={-182} />
      </node>
      {place(players, { pin: { bottom: 14 } })}
    </Picture>
    <Card deep size={[652, 112]}>
      <Text role="caption" fontSize={20} text="本周净胜场" x={-240} y={22} />
      <Text ref={self.wins} role="number" fontSize={34} text="0" x={-240} y={-16} />
      <Text role="heading" text="胜利奖励" x={-66} />
      <ItemRow node={self.prizes} anchor={[0, 0.5]} x={14} />
      <sprite ref={self.income} x={-66} y={-34} active={false} />
    </Card>
    <node size={[652, 180]}>
      <node name="controls" node={self.controls} active={false}>
        <Row height={56} gap={4} y={58}>
          <Text text="匹配次数：" />
          <Text ref={self.times} role="number" />
          <RoundBtn name="buy" kind="plus" onTap={self.buy} />
          <Text ref={self.recovery} role="caption" fontSize={20} active={false} />
        </Row>
        <Btn name="match" form="l" text="开始匹配" onTap={self.match} y={-14}>
          <Dot id={RId.Arena_WZZB_Feight} x={104} y={28} />
        </Btn>
        <Check name="auto" ref={self.togAuto} text="自动匹配" onChange={self.switchAuto} x={226} y={-14} />
        <Text ref={self.countdown} color={COLOR.green} fontSize={20} y={-70} active={false} />
      </node>
      <Text ref={self.notice} fontSize={26} active={false} />
    </node>
  </BigPage>
));
