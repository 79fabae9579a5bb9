import type { Component, Sprite } from '#engine';
import type { Element, NodeProps, Settings } from '#engine/markup';
import type { TextProps } from '#kit';
import { art, Card, COLOR, Plate, place, Text, use, view } from '#kit';
import { LevelMark } from '#s/m/match/king/v/LevelMark';

type LevelProps = NodeProps & Pick<Settings<LevelMark>, 'ref'>;

/** A layout as a piece of another, whose view is bound by `ref`. */
export function part<View extends Component>(
  layout: Element,
  kind: new () => View,
  ref: Settings<View>['ref'],
  props: NodeProps = {},
) {
  return place(place(layout, { with: [use(kind, { ref } as Settings<View>)] }), props);
}

const level = view(LevelMark, (self) => (
  <node name="level" size={[150, 180]}>
    <sprite ref={self.icon} y={18} />
    <sprite ref={self.tier} x={-38} y={-70} />
    <sprite ref={self.numeral} x={38} y={-70} />
  </node>
));

/** A level of the king contest, 150 by 180. */
export const Level = ({ ref, ...props }: LevelProps) => part(level, LevelMark, ref, props);

/** A dais at the origin, and on it the holder of a figure. */
export function Stand({ figure, children, ...props }: NodeProps & { figure: NodeProps['node'] }) {
  return (
    <node name="stand" {...props}>
      <sprite src={art('dais')} y={-6} scale={0.5} />
      <node name="figure" node={figure} />
      {children}
    </node>
  );
}

export const Vacant = (props: NodeProps) => <sprite name="vacant" src="i/m/sect/fam/vacant" y={84} {...props} />;

export function NamePlate({ first, second, ...props }: NodeProps & { first: TextProps; second: TextProps }) {
  const size = [(props.width ?? 200) - 30, 26] as const;
  return (
    <Plate solid width={200} height={60} {...props}>
      <Text role="light" fontSize={19} size={size} y={13} {...first} />
      <Text role="count" fontSize={19} color={COLOR.gold} size={size} y={-13} {...second} />
      {props.children}
    </Plate>
  );
}

export function PlaceMark({ medal, text, x }: { medal: Settings<Sprite>['ref']; text: TextProps['ref']; x: number }) {
  return (
    <node name="place" x={x}>
      <sprite ref={medal} size={[52, 52]} />
      <Text ref={text} fontFamily="serif" fontSize={24} size={[92, 32]} />
    </node>
  );
}

/** The foot of a ranking. */
export function OwnLine({ place: own, children }: NodeProps & { place: TextProps['ref'] }) {
  return (
    <Card deep size={[590, 76]}>
      <Text text="我的排名：" align="left" x={-272} />
      <Text ref={own} role="number" fontSize={24} align="left" x={-160} />
      {children}
    </Card>
  );
}
