import { BIG, BigPage, Btn, Check, COLOR, Plate, place, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Clock } from '#prefab/com/clock';
import { RollingLog, RollingPrizes } from '#prefab/com/widget/prizeCells';
import { LinkText } from '#prefab/com/widgets';
import { ZSRSMst } from '#s/m/newAct/zscs/v/ZSRSMst';
import { ZSRSPan } from '#s/m/newAct/zscs/v/ZSRSPan';
import { DrawBar } from '../fndBao/fndXan/com/FdXBtn';

const thief = view(ZSRSMst, (self) => (
  <node name="thief" size={[90, 110]}>
    <node name="monster" node={self.monster} />
    <Plate solid name="txtBg" size={[70, 32]} y={120}>
      <Text name="multiple" ref={self.multiple} role="count" color={COLOR.gold} />
    </Plate>
  </node>
));

export default view(ZSRSPan, (self) => (
  <BigPage name="ZSRSPan" grows="head" gap={8}>
    <ActivityHead rules ref={self.head} src="i/com/vista/ember" size={[BIG.width, 740]}>
      <sprite name="statsSp" ref={self.statsSp} y={264} />
      <Plate solid size={[270, 40]} y={216}>
        <Clock ref={self.stageClock} role="light" format="H:i:s" />
      </Plate>
      <node name="aniBox" node={self.aniBox} y={-20}>
        {place(thief, { node: self.mstNd, active: false })}
        <node name="stand" node={self.swordBg} y={-214} zIndex={4} />
        <sprite name="sword" node={self.swordNd} src="i/m/newAct/zscs/sword1" y={-214} zIndex={5} />
      </node>
      <RollingPrizes ref={self.columns[0]} size={[110, 400]} x={-262} y={20} />
      <RollingPrizes ref={self.columns[1]} size={[110, 400]} x={262} y={20} />
      <node name="rwdTpl" node={self.rwdTpl} active={false}>
        <ItemCell name="Item" side={88} />
        <Text name="name" role="light" fontSize={16} y={-46} />
      </node>
      <Btn name="GLNd" form="s" tone="jade" width={96} text="概率" x={-262} y={-222} onTap={self.showOdds} />
      <Plate size={[160, 46]} x={232} y={-222}>
        <Check name="skip" ref={self.skipAniMk} text="跳过动画" color={COLOR.light} onChange={self.flipSkip} />
      </Plate>
      <Plate solid name="pool" size={[624, 76]} y={-312}>
        <node name="sparks" node={self.poolBar} />
        <Row height={34} gap={8} y={14}>
          <Text role="light" text="奖池" />
          <Text name="LabPoolNum" ref={self.LabPoolNum} role="title" fontSize={34} text="0" />
          <Text ref={self.poolTip} role="light" fontSize={18} />
          <Text role="light" text="　积分" />
          <Text name="scoreLab" ref={self.scoreLab} role="count" color={COLOR.gold} text="0" />
        </Row>
        <LinkText ref={self.descRT} role="light" fontSize={18} y={-20} />
      </Plate>
    </ActivityHead>
    <Plate solid size={[BIG.width, 104]}>
      <RollingLog ref={self.log} size={[620, 88]} />
    </Plate>
    <DrawBar ref={self.bar} />
  </BigPage>
));
