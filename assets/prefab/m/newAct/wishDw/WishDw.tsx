import { art, BIG, BigPage, Btn, Cell, COLOR, hovering, Plate, Row, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { Clock } from '#prefab/com/clock';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { WishDw } from '#s/m/newAct/fndBao/v/wish/WishDw';
import { FirstPrizeBubble } from '../fndBao/com/hunt';
import { DrawBar } from '../fndBao/fndXan/com/FdXBtn';

export default view(WishDw, (self) => (
  <BigPage name="WishDw" grows="head" gap={8}>
    <ActivityHead rules ref={self.head} src="i/com/vista/moon" size={[BIG.width, 640]}>
      <sprite src={art('dais')} y={-176} />
      <node name="effBox" node={self.effBox} y={-160} />
      <sprite name="shadow" ref={self.shadow} x={-212} y={-86} with={[hovering(-86)]} />
      <node name="wishUI" node={self.wishUI} active={false}>
        <node name="figure" node={self.figure} y={-160} scale={1.2} />
        <Plate solid size={[300, 52]} y={-222}>
          <Row height={40} gap={8}>
            <sprite ref={self.typeSp} />
            <Text name="wishName" ref={self.wishName} role="light" color={COLOR.gold} fontSize={24} />
          </Row>
        </Plate>
        <Row name="skills" node={self.skills} gap={6} height={76} x={-230} y={130} />
        <Btn name="change" form="s" tone="jade" width={110} text="更换" x={0} y={-268} onTap={self.choose} />
      </node>
      <node name="emptySlot" node={self.emptySlot} y={-40}>
        <sprite src={art('glow')} color={COLOR.gold} size={[360, 360]} opacity={120} />
        {tappable(
          <Cell name="addSlt" side={130} quality={6}>
            <sprite src={art('round-plus')} size={[64, 64]} />
          </Cell>,
          { onTap: self.choose },
        )}
        <Plate solid size={[240, 42]} y={-104}>
          <Text role="light" text="点击选择心愿" />
        </Plate>
      </node>
      <Btn name="prevNd" form="s" tone="jade" width={110} text="心愿一览" x={-254} y={-262} onTap={self.preview} />
      <FirstPrizeBubble ref={self.firstPrize} x={236} y={150} />
      <Btn name="goToNode" form="s" tone="jade" width={130} text="前往获取" x={244} y={-262} onTap={self.goToShop} />
    </ActivityHead>
    <Row height={44} gap={14}>
      <Plate solid name="paid" node={self.paidBox} size={[300, 44]}>
        <Row height={32} gap={4}>
          <Text role="light" text="仙玉许愿剩余" />
          <Text name="tmsLab" ref={self.tmsLab} role="count" color={COLOR.gold} text="0" />
          <Text role="light" text="次" />
        </Row>
      </Plate>
      <Plate solid size={[338, 44]}>
        <Row height={32} gap={6}>
          <Text role="light" text="免费" />
          <Text name="freeTmsLab" ref={self.freeTmsLab} role="count" color={COLOR.gold} />
          <Row node={self.recovery} height={32} gap={4} active={false}>
            <Clock ref={self.freeClock} suffix="后恢复" fontSize={19} />
          </Row>
        </Row>
      </Plate>
    </Row>
    <Plate solid size={[BIG.width, 150]}>
      <RollingLog ref={self.log} size={[600, 126]} />
    </Plate>
    <DrawBar ref={self.bar} />
  </BigPage>
));
