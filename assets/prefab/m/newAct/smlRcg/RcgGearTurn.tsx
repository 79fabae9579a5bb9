import { art, Badge, BIG, BigPage, Btn, COLOR, Column, Plate, Rich, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { RcgGearTurn } from '#s/m/newAct/smlRcg/v/RcgGearTurn';
import { SkipCheck } from '../fndBao/com/hunt';

const WHEEL = 'i/m/newAct/gftAct/rebate-wheel';
const SLOTS = 8;
const RADIUS = 190;
const ANGLES = Array.from({ length: SLOTS }, (_, at) => (2 * Math.PI * at) / SLOTS);

export default view(RcgGearTurn, (self) => (
  <BigPage name="RcgGearTurn" grows="head" gap={10}>
    <ActivityHead rules ref={self.head} src="i/com/vista/desert" size={[BIG.width, 640]}>
      <node name="wheel" y={-10} scale={1.24}>
        <sprite src={WHEEL} />
        <sprite src={`${WHEEL}-rim`} />
        {ANGLES.map((angle, at) => (
          <node name={`slot${at + 1}`} x={0.78 * RADIUS * Math.sin(angle)} y={0.78 * RADIUS * Math.cos(angle)}>
            <node name="light" node={self.nde_itms[at]} active={false}>
              <sprite src={art('glow')} color="#fff6a8" size={[210, 210]} />
              <sprite src={art('glow')} color="#ffffff" size={[130, 130]} />
            </node>
            <Text name="share" ref={self.lbl_itms[at]} role="count" fontSize={27} color={COLOR.gold} />
          </node>
        ))}
      </node>
      <node name="hub" y={-10}>
        <Column gap={6} size={[190, 150]} justify="center">
          <Btn name="btn_one" text="转动" width={150} onTap={self.turn}>
            <Badge name="RedDot" node={self.redOne} x={64} y={24} active={false} />
          </Btn>
        </Column>
      </node>
    </ActivityHead>
    <Plate solid size={[BIG.width - 8, 92]}>
      <Rich name="base" ref={self.lbl_cBase} role="light" fontSize={24} y={22} />
      <Text name="next" ref={self.lbl_desc} role="light" fontSize={20} y={-20} />
    </Plate>
    <Row gap={14} height={46}>
      <SkipCheck name="tog_skip" />
      <Btn name="btn_proP" form="s" tone="jade" text="概率" width={110} onTap={self.showOdds} />
      <Btn name="btn_myRec" form="s" tone="paper" text="我的记录" width={130} onTap={self.showOwnLog} />
      <Rich name="left" ref={self.lbl_count} fontSize={21} />
    </Row>
    <Plate solid size={[BIG.width - 8, 130]}>
      <RollingLog ref={self.nde_cent} size={[610, 118]} />
    </Plate>
  </BigPage>
));
