/** The pieces that the controls of both parks have. */
import type { Bindings, NodeProps } from '#engine/markup';
import { Btn, COLOR, Plate, type Tappable, Text, tappable } from '#kit';
import { Clock } from '#prefab/com/clock';
import { Caption } from '#prefab/m/main/parts';
import type { ParkBar } from '#s/m/sect/zoo/v/bar/ParkBar';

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

/** Children show while it is on. */
export function AutoCatch({ self, text, onTap, children, ...props }: Props & Tappable & { text: string }) {
  return tappable(
    <node name="autoCatch" node={self.autoCatch} size={[88, 92]} {...props}>
      <sprite name="icon" ref={self.autoIcon} src="i/com/medal/pet" size={[74, 74]} />
      <node name="ani" node={self.autoGlow} active={false}>
        {children}
        <sprite src="i/m/boss/bar/on" x={26} y={30} />
      </node>
      <Caption text={text} y={-42} />
    </node>,
    { onTap },
  );
}
