/** The buttons of a scene with fights. Each works alone; `Controls` is all of them in their usual places. */
import { type Component, Mask } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, COLOR, Plate, place, Row, Text, tappable, use, view } from '#kit';
import alive from '#prefab/com/scence/NodeAlive';
import { Caption, Edge, Medallion } from '#prefab/m/main/parts';
import { AutoFightBtn } from '#s/m/boss/v/com/AutoFightBtn';
import { CureBtn } from '#s/m/boss/v/com/cure/CureBtn';
import { InspireBtn } from '#s/m/boss/v/com/InspireBtn';
import { ReviveBtn } from '#s/m/boss/v/com/ReviveBtn';
import { SceneControls } from '#s/m/boss/v/com/SceneControls';

type Props<Part extends Component> = NodeProps & { ref?: Settings<Part>['ref'] };

/** The captions keep clear of the ornament on the lobby's bar. */
export const CONTROLS_Y = -406;

const Face = ({ name }: { name: string }) => <sprite src={`i/m/boss/bar/${name}`} size={[74, 74]} />;

/** What a switch wears while it is on. Off, it wears nothing. */
export function Running({ node, effect }: { node: NodeProps['node']; effect?: NodeProps['node'] }) {
  return (
    <node name="running" node={node} active={false}>
      <node name="NodeAni" node={effect} />
      <sprite src="i/m/boss/bar/on" x={26} y={30} />
    </node>
  );
}

const autoFight = view(AutoFightBtn, (self) => (
  <Medallion name="atFgt" icon="auto" text="自动战斗" onTap={self.tapped}>
    <Running node={self.lit} effect={self.effect} />
  </Medallion>
));

const revive = view(ReviveBtn, (self) =>
  tappable(
    <node name="revive" size={[88, 92]}>
      <Face name="revive" />
      <Running node={self.lit} effect={self.effect} />
      <Caption text="自动复活" y={-42} />
    </node>,
    { onTap: self.tapped },
  ),
);

const inspire = view(InspireBtn, (self) =>
  tappable(
    <node name="NodeInspire" size={[88, 92]}>
      <Face name="inspire" />
      <Caption text="鼓舞" y={-42} />
      <Text ref={self.ipeBuf} role="count" fontSize={18} color={COLOR.gold} y={50} />
      <Plate node={self.ipebg} size={[76, 26]} y={78} active={false}>
        <Text ref={self.labIpe} role="count" fontSize={17} />
      </Plate>
    </node>,
    { onTap: self.tapped },
  ),
);

const cure = view(CureBtn, (self) =>
  tappable(
    <node name="cureBtn" size={[88, 92]}>
      <sprite src={art('medal-teal')} size={[74, 74]} />
      <node name="glass" size={[60, 60]} with={[use(Mask, { type: 'ellipse' })]}>
        <node name="NodeAni" node={self.eff1Box}>
          <sprite src={art('white')} size={[64, 73]} color="#d8342c" />
        </node>
      </node>
      <node name="effect" node={self.eff2Box} />
      <Caption text="治疗" y={-42} />
    </node>,
    { onTap: self.tapped },
  ),
);

export const AutoFight = ({ ref, ...props }: Props<AutoFightBtn>) =>
  place(place(autoFight, { with: [use(AutoFightBtn, { ref })] }), props);
export const Revive = ({ ref, ...props }: Props<ReviveBtn>) =>
  place(place(revive, { with: [use(ReviveBtn, { ref })] }), props);
export const Inspire = ({ ref, ...props }: Props<InspireBtn>) =>
  place(place(inspire, { with: [use(InspireBtn, { ref })] }), props);
export const Cure = ({ ref, ...props }: Props<CureBtn>) => place(place(cure, { with: [use(CureBtn, { ref })] }), props);

type Optional = 'inspire' | 'cure' | 'revive' | 'auto' | 'enemies';

/** Without "revive" the count-down of the fallen is left out too. */
export function Controls({ ref, without = [] }: Props<SceneControls> & { without?: readonly Optional[] }) {
  const has = (part: Optional) => !without.includes(part);
  const controls = view(SceneControls, (self) => (
    <node name="controls">
      <Edge side="bottomLeft">
        <Row anchor={[0, 0.5]} x={-352} y={CONTROLS_Y} gap={10}>
          <Inspire ref={self.ipeBtn} active={has('inspire')} />
          <Cure ref={self.cureBtn} active={has('cure')} />
        </Row>
      </Edge>
      <Edge side="bottomRight">
        <Row anchor={[1, 0.5]} x={352} y={CONTROLS_Y} gap={14}>
          <Revive ref={self.revive} active={has('revive')} />
          <AutoFight ref={self.atFgt} active={has('auto')} />
          <Medallion name="exitBtn" node={self.exitBtn} icon="leave" text="离开" onTap={self.leave} />
        </Row>
        <Medallion
          name="enemies"
          text="仇人"
          x={308}
          y={CONTROLS_Y + 104}
          active={has('enemies')}
          onTap={self.showEnemies}
        >
          <sprite src="i/m/boss/bar/enemy" size={[74, 74]} zIndex={-1} />
        </Medallion>
      </Edge>
      {place(alive, { node: self.revBox, active: false, y: -90 })}
    </node>
  ));
  return place(controls, { with: [use(SceneControls, { ref })] });
}
