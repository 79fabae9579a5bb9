/** What both star charts are made of. */
import { Mask, type Sprite } from '#engine';
import type { Bindings, NodeProps, Settings } from '#engine/markup';
import { Btn, Card, place, Rich, type Tappable, Text, tappable, use, VirtualList, view } from '#kit';
import { Popup } from '#prefab/com/popup';
import { STAR_ART } from '#s/m/xingtu/ids';
import { StarChIt } from '#s/m/xingtu/v/StarChIt';
import { StarField } from '#s/m/xingtu/v/StarField';
import type { StarSkillList } from '#s/m/xingtu/v/StarSkillList';

const star = view(StarChIt, (self) =>
  tappable(
    <node name="xxTpl" size={[40, 40]}>
      <node name="effect" node={self.effect} />
      <sprite name="sel" node={self.sel} src={`${STAR_ART}img_xingtuxz`} size={[80, 80]} active={false} />
      <sprite name="kuang" ref={self.kuang} size={[70, 70]} />
      <sprite name="attr" ref={self.attr} size={[40, 40]} />
      <node name="skill" node={self.skill} size={[54, 54]} with={[use(Mask, { type: 'ellipse' })]}>
        <sprite name="icon" ref={self.icon} size={[58, 58]} />
      </node>
      <sprite name="quan" ref={self.quan} size={[43, 43]} />
      <sprite name="redUp" node={self.redUp} src={`${STAR_ART}xt_jiantou`} size={[30, 30]} active={false} />
      <Text name="cname" ref={self.cname} role="light" fontSize={16} lineHeight={17} anchor={[0.5, 1]} active={false} />
    </node>,
    { onTap: self.clk },
  ),
);

export function Field({ ref, ...props }: NodeProps & Pick<Settings<StarField>, 'ref'>) {
  const field = view(
    StarField,
    (self) => (
      <node name="field">
        <node name="lines" node={self.lines}>
          <sprite name="line" size={[60, 10]} active={false} />
        </node>
        <node name="stars" node={self.stars} />
        {place(star, { node: self.xxTpl, active: false })}
      </node>
    ),
    { ref },
  );
  return place(field, props);
}

type SkyBtnProps = NodeProps & Tappable & { icon: string; text?: string; ref?: Settings<Sprite>['ref'] };

/** A medallion on the sky. Without `text`, the picture has its own word. */
export function SkyBtn({ icon, text, ref, onTap, ...props }: SkyBtnProps) {
  return tappable(
    <node size={[76, 84]} {...props}>
      <sprite name="lab" ref={ref} src={STAR_ART + icon} size={[68, 68]} y={6} />
      {text !== undefined && <Text role="count" text={text} y={-30} />}
    </node>,
    { onTap },
  );
}

export function SkillPopup({
  self,
  name,
  title,
  hint,
}: {
  self: Pick<Bindings<StarSkillList>, 'colse' | 'list' | 'renderRow'>;
  name: string;
  title: string;
  hint: string;
}) {
  const row = (
    <Card size={[580, 118]}>
      <sprite name="icon" size={[80, 80]} x={-232} />
      <Text name="name" role="name" align="left" x={-176} y={32} />
      <Rich name="gives" fontSize={20} align="left" width={330} shrinks x={-176} />
      <Text name="from" role="caption" align="left" x={-176} y={-31} />
      <Text name="state" role="heading" x={214} />
      <Btn name="take" form="s" x={214} />
    </Card>
  );
  return (
    <Popup self={self} name={name} size={[650, 640]} title={title}>
      <VirtualList ref={self.list} render={self.renderRow} item={row} size={[584, 506]} />
      <Text role="caption" fontSize={20} text={hint} />
    </Popup>
  );
}
