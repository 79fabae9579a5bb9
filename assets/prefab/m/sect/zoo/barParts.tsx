/** The pieces that the controls of both parks have. */
import { type Bindings, type NodeProps, place } from '#engine/markup';
import { Btn, COLOR, Plate, Row, type Tappable, Text, tappable, use } from '#kit';
import { Clock } from '#prefab/com/clock';
import { Caption } from '#prefab/m/main/parts';
import { CItem } from '#s/m/sect/zoo/v/bar/CItem';
import type { ParkBar } from '#s/m/sect/zoo/v/bar/ParkBar';
import slot from './com/CItem';

type Props = NodeProps & { self: Bindings<ParkBar> };

export function CoolDown({ self, ...props }: Props) {
  return (
    <Plate name="coolDown" node={self.coolDown} solid size={[352, 60]} active={false} {...props}>
      <Text role="light" text="挑战CD" x={-128} />
      <Clock ref={self.coolClock} color={COLOR.gold} x={-56} />
      <sprite ref={self.coolIcon} size={[30, 30]} x={2} />
      <Text ref={self.coolCost} role="count" x={36} />
      <Btn name="clearCD" form="s" text="清除" width={96} x={114} onTap={self.askToClear} />
    </Plate>
  );
}

export function Slots({ self, count, children, ...props }: Props & { count: number }) {
  const slots = Array.from({ length: count }, (_, at) =>
    place(slot, { name: `slot${at}`, with: [use(CItem, { ref: self.slots[at] })] }),
  );
  return (
    <Plate name="slots" solid size={[count * 118 + 20, 136]} {...props}>
      <Row gap={6}>{slots}</Row>
      {children}
    </Plate>
  );
}

export function AutoCatch({ self, text, onTap, ...props }: Props & Tappable & { text: string }) {
  return tappable(
    <node name="autoCatch" node={self.autoCatch} size={[88, 92]} {...props}>
      <sprite name="icon" ref={self.autoIcon} src="i/com/medal/pet" size={[74, 74]} />
      <node name="ani" node={self.autoGlow} active={false}>
        <sprite src="i/m/boss/bar/on" x={26} y={30} />
      </node>
      <Caption text={text} y={-42} />
    </node>,
    { onTap },
  );
}
