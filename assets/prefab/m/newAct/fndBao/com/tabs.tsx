import { ToggleContainer } from '#engine';
import type { NodeProps, Settings } from '#engine/markup';
import { art, BIG, place, Row, Text, toggling, use, view } from '#kit';
import { XBTog } from '#s/m/newAct/fndBao/v/window/XBTog';
import { XBTogC } from '#s/m/newAct/fndBao/v/window/XBTogC';

const SIZE = [196, 58] as const;

const tab = view(XBTog, (self) =>
  toggling(
    <node name="XBTog" size={SIZE}>
      <sprite name="off" src={art('button-paper-s-up')} size={[196, 52]}>
        <Text ref={self.lab1} role="heading" fontSize={27} size={[170, 40]} />
      </sprite>
      <sprite name="on" src={art('button-amber-s-up')} size={[196, 52]}>
        <Text ref={self.lab2} role="heading" fontSize={27} color="#7c3408" size={[170, 40]} />
      </sprite>
      <sprite name="Tag" node={self.tag} src="i/m/actIcn/img_shuangbei" x={-74} y={20} active={false} />
    </node>,
    { ref: self.toggle, onChange: self.changed },
  ),
);

/** The tabs of the treasure hunts. */
export function HuntTabs({ ref, ...props }: NodeProps & Pick<Settings<XBTogC>, 'ref'>) {
  const tabs = view(
    XBTogC,
    (self) => (
      <node name="XBTogC" size={[BIG.width, 62]}>
        <Row name="btnBox" node={self.btnBox} gap={14} height={62} with={[use(ToggleContainer)]} />
        {place(tab, { node: self.togTpl, active: false })}
      </node>
    ),
    { ref },
  );
  return place(tabs, props);
}
