/** The pieces that the cultivation, pill and VIP pages share. */
import { Animation, type Label, type Sprite } from '#engine';
import { type Bindings, type Children, clip, type NodeProps, type Settings } from '#engine/markup';
import {
  art,
  Btn,
  type BtnProps,
  Card,
  CloseHint,
  COLOR,
  Column,
  Plate,
  Rich,
  Row,
  Strip,
  type Tappable,
  Text,
  tappable,
  turning,
  use,
  Veil,
  view,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { ItemRow } from '#prefab/com/bag/BgItem';
import type { RisePopup } from '#s/m/xiuXan/v/RisePopup';
import { TskItm } from '#s/m/xiuXan/v/TskItm';

type LabelRef = Settings<Label>['ref'];

/** For `with`: the child "float" rises and sinks. */
export function hovering(height = 8) {
  const y = [
    [0, 0, 'sineInOut'],
    [1.6, height, 'sineInOut'],
    [3.2, 0, 'sineInOut'],
  ] as const;
  return use(Animation, {
    playOnLoad: true,
    clips: [clip({ name: 'hover', wrapMode: 'loop', nodes: { float: { y } } })],
  });
}

/** A holder for a figure that hovers. */
export function Hover({ node, children, ...props }: NodeProps) {
  return (
    <node name="hover" with={[hovering()]} {...props}>
      <node name="float" node={node}>
        {children}
      </node>
    </node>
  );
}

export function Wheel(props: NodeProps) {
  return <sprite name="wheel" src="i/m/role/role/wheel" with={[turning(60)]} {...props} />;
}

export function Band(props: NodeProps) {
  return <sprite name="band" src="i/m/role/role/band" size={[420, 46]} {...props} />;
}

/** A round button on a picture, with its name below. */
export function Entry({
  src,
  text,
  label,
  onTap,
  children,
  ...props
}: NodeProps & Tappable & { src: string; text: string; label?: LabelRef }) {
  return tappable(
    <node size={[96, 100]} {...props}>
      <sprite src={src} y={10} />
      <Text ref={label} role="count" fontSize={21} text={text} y={-36} />
      {children}
    </node>,
    { onTap },
  );
}

/** The icon of an order or a step, which opens its details. */
export function Emblem({ icon, onTap, ...props }: NodeProps & Tappable & { icon: Settings<Sprite>['ref'] }) {
  return tappable(
    <sprite name="n_JN" src={art('cell-5')} size={[80, 80]} {...props}>
      <sprite ref={icon} size={[70, 70]} />
    </sprite>,
    { onTap },
  );
}

/** A button that `offer` makes glow. */
export function Offer({ width = 120, form = 's', ...props }: BtnProps) {
  return (
    <Btn text="领取" form={form} width={width} active={false} {...props}>
      <node name="ani" scaleX={width / 176} scaleY={form === 's' ? 0.76 : 1} />
    </Btn>
  );
}

type StatProps = NodeProps & {
  text?: string;
  value: LabelRef;
  gain: LabelRef;
  arrow?: NodeProps['node'];
  onDark?: boolean;
};

/** An attribute with its increase. */
export function Stat({ text, value, gain, arrow, onDark, width = 212, ...props }: StatProps) {
  const Ground = onDark ? Plate : Strip;
  const color = onDark ? COLOR.light : COLOR.text;
  const fontSize = onDark ? 25 : 20;
  return (
    <Ground name="stat" size={[width, onDark ? 46 : 36]} {...props}>
      <Row gap={onDark ? 12 : 3}>
        {text !== undefined && <Text text={text} color={color} fontSize={fontSize} />}
        <Text ref={value} color={color} fontSize={fontSize} />
        <sprite node={arrow} src={art('arrow-up')} size={[16, 20]} />
        <Text ref={gain} role="number" color={onDark ? '#46ff69' : COLOR.greenInk} fontSize={fontSize} />
      </Row>
    </Ground>
  );
}

export function taskRow(name: string, width: number) {
  const x = width / 2 - 80;
  return view(TskItm, (self) => (
    <Card name={name} size={[width, 100]}>
      <ItemRow node={self.itemNd} side={74} gap={8} anchor={[0, 0.5]} x={14 - width / 2} />
      <Rich ref={self.titleD} align="left" x={184 - width / 2} width={width - 330} />
      <Offer name="BtnGain" node={self.btnGet} x={x} onTap={self.claim} />
      <Btn name="BtnGo" node={self.btnGo} form="s" tone="jade" text="前往" x={x} onTap={self.go} />
      <sprite name="claimed" node={self.getSp} src={art('seal-claimed')} x={x} scale={0.8} />
    </Card>
  ));
}

type RiseProps = { self: Bindings<RisePopup>; name: string; title?: string; figure?: Children; children?: Children };

export function Rise({ self, name, title = 'i/m/xiuXan/img_tupochenggong', figure, children }: RiseProps) {
  return (
    <node name={name}>
      <Veil node={self.bg} opacity={232} with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
      <node name="panel" node={self.panel}>
        <sprite src={art('rays')} size={[640, 640]} color={COLOR.gold} opacity={170} y={120} with={[turning(24)]} />
        <Wheel y={120} scale={0.85} />
        <Hover node={self.r_ani} scale={1.15}>
          {figure}
        </Hover>
        <sprite name="title" ref={self.titlSp} src={title} y={380} />
        <Band y={-100} size={[520, 60]}>
          <Text ref={self.l_JJName} role="title" fontSize={42} />
        </Band>
        <Column y={-230}>
          <Stat onDark width={420} text="攻击" value={self.l_GJ} gain={self.l_GJZJ} />
          <Stat onDark width={420} text="防御" value={self.l_FY} gain={self.l_FYZJ} />
          <Stat onDark width={420} text="生命" value={self.l_SM} gain={self.l_SMZJ} />
        </Column>
        {children}
        <CloseHint y={-410} />
      </node>
    </node>
  );
}
