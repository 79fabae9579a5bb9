/*
 * Lays out the home-boss page: a strip of floors, the boss on its stage, five boss heads with a
 * selection frame, the rewards, the stamina line and the foot with the challenge button. The
 * BosHme component fills the floors through refTFlr and reaches the rest through bindings, while
 * each head has a BosHHd of its own, collected in hd_list. The reward cell is a prefab passed to
 * the component as a setting.
 */
import { prefab } from '#engine/markup';
import { art, Badge, Btn, Card, Check, COLOR, Picture, Plate, place, RoundBtn, Row, Text, use, view } from '#kit';
import { Help } from '#prefab/com/widgets';
import { Medal } from '#prefab/m/guanKa/GuanKa';
import { BossText } from '#s/m/boss/ids';
import { BosHHd } from '#s/m/boss/v/home/BosHHd';
import { BosHme } from '#s/m/boss/v/home/BosHme';
import head from './com/BosHHd';
import floor, { FLOOR_SIZE } from './com/FlrBtn';
import { BossName, Dais, RewardCard } from './com/stage';
import { StripOf } from './com/strip';
import { SubPage } from './parts';

/**
 * Steps from the middle, 126 apart: the first head has at -2 and index 0, so it lies at x -252, is
 * named head1 and goes to hd_list[0]; the last lies at 252.
 */
const HEAD_PLACES = [-2, -1, 0, 1, 2];

/**
 * The picture is the part that grows. Its ground is pinned to the bottom and its sky to the top,
 * so extra height opens between the boss and the name instead of shifting either from its edge.
 * The plate around lbl_rbn starts inactive, so setting that text shows nothing until the plate is
 * activated too.
 */
export default view(
  BosHme,
  (self) => (
    <node name="BosHme">
      <SubPage grows="picture">
        <StripOf ref={self.strip} render={self.refTFlr} item={floor} itemSize={FLOOR_SIZE} />
        <Picture src="i/m/boss/home" height={410}>
          <node name="ground" height={410} pin={{ bottom: 0 }}>
            <Dais figure={self.Anim_node} y={-116}>
              <node name="NodeBF" node={self.NodeBF} y={-56} />
            </Dais>
          </node>
          <node name="sky" height={410} pin={{ top: 0 }}>
            <BossName ref={self.lbl_Name} x={-304} y={162} />
            <Plate size={[210, 36]} x={-200} y={112} active={false}>
              <Text role="light" text="复活" fontSize={20} x={-64} />
              <Text ref={self.lbl_rbn} role="count" fontSize={20} color={COLOR.gold} x={26} />
            </Plate>
            <Help msgId={BossText.homeRules} x={288} y={166} />
          </node>
        </Picture>
        <Card name="heads" deep size={[652, 128]}>
          <sprite node={self.slt_node} src={art('cell-chosen')} size={[120, 120]} color="#ff5a2a" />
          {HEAD_PLACES.map((at, index) =>
            place(head, { name: `head${index + 1}`, x: 126 * at, with: [use(BosHHd, { ref: self.hd_list[index] })] }),
          )}
        </Card>
        <RewardCard title="掉落奖励" cells={self.rwd_node} />
        <Row height={52} gap={6}>
          <Text name="stamina" ref={self.lbl_Rid} role="name" color={COLOR.text} />
          <RoundBtn name="btn_delay" kind="plus" onTap={self.addStamina} />
        </Row>
        <node name="foot" size={[652, 112]}>
          <Medal name="btn_Cur" node={self.btn_Cur} icon="bag" text="收益仓库" x={-250} onTap={self.askWarehouse} />
          <Btn name="btn_fht" node={self.btn_fht} form="l" text="前往挑战" onTap={self.challenge}>
            <Badge node={self.redDot_node} x={104} y={28} />
          </Btn>
          <Check name="reborn_tog" ref={self.reborn_tog} text="刷新提醒" x={236} onChange={self.c2sRef} />
        </node>
      </SubPage>
    </node>
  ),
  { cell: prefab('p/com/prop/BosRwd') },
);
