import type { NodeProps } from '#engine/markup';
import { art, COLOR, Picture, Plate, place, Row, type Tappable, Text, tappable, use, view } from '#kit';
import { Edge, StageBtn } from '#prefab/com/skinParts';
import { Power } from '#prefab/com/widgets';
import { Dot } from '#prefab/m/redDot/RedDot';
import { FyBySk } from '#s/m/fayBoy/v/com/FyBySk';
import { BEHIND, FRONT, FyByTp } from '#s/m/fayBoy/v/FyByTp';
import { RId } from '#s/m/redDot/RId';
import Skill from './FyBySk';

const HEIGHT = 580;

/** Its origin is where the feet belong. */
function Kid({ at: { opacity, ...pose }, onTap, name, ...props }: NodeProps & Tappable & { at: typeof FRONT }) {
  return (
    <node {...pose} {...props}>
      <node name="NodeChange" opacity={opacity}>
        <sprite src={art('glow')} size={[300, 320]} color="#fff3c8" opacity={150} y={100} />
        <sprite src={art('pedestal')} y={-8} scale={0.55} />
        <node name="size" scale={1.02}>
          <node name="figure" />
        </node>
      </node>
      {tappable(<node name={name} size={[170, 230]} y={100} />, { onTap })}
      <Plate solid name="noAct" size={[130, 42]} y={-24}>
        <Text role="light" fontSize={27} text="未激活" />
      </Plate>
      <node name="canAct" y={-24}>
        <node name="light" scale={1.6} />
        <Plate solid size={[130, 42]}>
          <Text role="light" fontSize={27} color="#8dff9e" text="可激活" />
        </Plate>
      </node>
    </node>
  );
}

export default view(FyByTp, (self) => (
  <Picture src="i/m/fayBoy/garden" height={HEIGHT}>
    <node name="kids" y={-236}>
      <Kid name="girl" node={self.Anim[1]} at={BEHIND} onTap={self.onGirl} />
      <Kid name="boy" node={self.Anim[0]} at={FRONT} onTap={self.onBoy} />
    </node>
    <Edge side="top" height={HEIGHT}>
      <Power ref={self.zhanNd} y={246} />
      <sprite src={art('board-red')} size={[56, 130]} x={-272} y={200}>
        <Text name="name" ref={self.nameLb} role="title" fontSize={34} lineHeight={40} />
      </sprite>
      <Plate solid size={[84, 68]} x={-272} y={92}>
        <Text name="stage" ref={self.jieLb} role="light" color={COLOR.gold} y={14} />
        <Text name="level" ref={self.levLb} role="light" y={-14} />
      </Plate>
      <StageBtn name="btnSkin" src="i/m/fayBoy/btn_pifu" text="皮肤" onTap={self.onSkin} x={268} y={226}>
        <Dot id={RId.Xt_Skill_Btn} x={30} y={36} />
      </StageBtn>
    </Edge>
    <Edge side="bottom" height={HEIGHT}>
      {place(Skill, { name: 'mainSkill', x: -258, y: -80, with: [use(FyBySk, { ref: self.zhSkNd })] })}
      <Plate size={[632, 140]} y={-210}>
        <sprite ref={self.skilSp} y={48} />
        <Row name="skillNd" node={self.skillNd} gap={18} y={-16}>
          {Skill}
        </Row>
      </Plate>
    </Edge>
  </Picture>
));
