import { BlockTouches } from '#engine';
import type { Bindings, Children } from '#engine/markup';
import { Btn, Column, Plate, RoundBtn, type Tappable, Text, use } from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { edge } from '#prefab/m/main/parts';
import type { QuickTip } from '#s/m/ameTip/v/QuickTip';

type TipProps = Tappable & {
  self: Bindings<QuickTip>;
  name: string;
  title: string;
  height: number;
  children?: Children;
};

/** The card of both quick tips: above the stage button, clear of the lobby's right column. */
export function Tip({ self, name, title, height, onTap, children }: TipProps) {
  return (
    <node name={name} with={[edge('bottomRight')]}>
      <Plate solid name="card" size={[196, height]} x={160} y={height / 2 - 226} with={[use(BlockTouches)]}>
        <Column gap={12}>
          <Text role="title" fontSize={26} text={title} />
          <ItemCell ref={self.nItem} side={88} />
          <Text ref={self.tName} role="name" fontSize={21} size={[176, 30]} />
          {children}
          <Btn name="btnUse" form="s" width={156} text="使用" label={{ ref: self.tUse }} onTap={onTap} />
        </Column>
        <RoundBtn name="bClose" kind="close" scale={0.72} x={90} y={height / 2 - 8} onTap={self.skip} />
      </Plate>
    </node>
  );
}
