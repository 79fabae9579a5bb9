/** What the circle panel and the bond views have in common. */
import type { NodeProps, Settings } from '#engine/markup';
import { art, Badge, Btn, Picture, Plate, place, Row, type Tappable, Text, tappable, use, view } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Power } from '#prefab/com/widgets';
import NamePlate from '#prefab/m/grade/com/DeName';
import { CircleCost } from '#s/m/circle/v/CircleCost';
import { CircleStage } from '#s/m/circle/v/CircleStage';
import { CrSkIt } from '#s/m/circle/v/CrSkIt';
import { DeName } from '#s/m/grade/v/cells/DeName';

type Piece<Widget> = NodeProps & Pick<Settings<Widget>, 'ref'>;

export const circleCell = (onTap: Tappable['onTap']) =>
  tappable(
    view(CrSkIt, (self) => (
      <sprite name="CrSkIt" src={art('cell-0')} size={[108, 108]}>
        <sprite name="SpriteIcon" ref={self.SpriteIcon} size={[88, 88]} />
        <sprite name="gray" node={self.gray} src={art('white')} size={[94, 94]} color="#000000" opacity={60} />
        <Plate solid name="Sprite" node={self.status} size={[92, 28]} y={-34}>
          <Text name="LabelDesc" ref={self.LabelDesc} role="count" fontSize={19} />
        </Plate>
        <sprite name="SpriteSel" node={self.SpriteSel} src={art('cell-chosen')} size={[112, 112]} />
        <sprite name="SpriteQua" ref={self.SpriteQua} x={-30} y={36} scale={0.7} />
        <Text name="stage" ref={self.stage} role="count" fontSize={19} color="#ffd877" align="right" x={48} y={-6} />
        <Badge name="img_hongdian" node={self.red} x={45} y={45} />
      </sprite>
    )),
    { onTap },
  );

/** The picture on which a circle lies. `shift` moves the circle aside, for children on its left. */
export function Stage({ ref, children, height, shift = 0 }: Piece<CircleStage> & { shift?: number }) {
  const wear = { form: 's', x: 248, y: -76 } as const;
  return view(
    CircleStage,
    (self) => (
      <Picture src="i/m/grade/top_circle" height={height}>
        <node name="ground" pin={{ bottom: 116 }}>
          <sprite src={art('glow')} size={[520, 300]} color="#071820" opacity={200} x={shift} y={40} />
          <node name="NodeAni" node={self.NodeAni} x={shift} y={40} scale={1.7} />
          <Btn name="hh" node={self.hh} {...wear} tone="jade" text="幻化" onTap={self.on_huanhua_clicked} />
          <Btn name="qx" node={self.qx} {...wear} tone="paper" text="取消幻化" onTap={self.on_huanhua_clicked} />
        </node>
        <node name="name" x={268} pin={{ top: 156 }}>
          {place(NamePlate, { with: [use(DeName, { ref: self.plate })] })}
          <Text name="LabelLv" ref={self.LabelLv} role="count" fontSize={25} color="#ffd877" y={-122} />
        </node>
        <Power ref={self.NodeBat} x={shift} pin={{ top: 14 }} />
        {children}
      </Picture>
    ),
    { ref },
  );
}

/** The cost on the left; the children are the buttons on its right. */
export function StepCost({ ref, children, ...props }: Piece<CircleCost>) {
  const cost = view(
    CircleCost,
    (self) => (
      <node name="NodeCost" size={[580, 100]}>
        <ItemCell name="NodeSkill" ref={self.NodeSkill} side={88} x={-240} />
        <Row name="what" anchor={[0, 0.5]} x={-184} y={20} height={36} gap={6}>
          <Text name="LabelName" ref={self.LabelName} role="name" />
          <sprite name="SpriteQua" ref={self.SpriteQua} scale={0.7} />
        </Row>
        <Text name="LabelNum" ref={self.LabelNum} role="number" fontSize={24} align="left" x={-184} y={-22} />
        <node name="buttons" x={172}>
          {children}
        </node>
      </node>
    ),
    { ref },
  );
  return place(cost, props);
}
