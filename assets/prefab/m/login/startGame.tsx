import { art, Btn, COLOR, Plate, place, Text, tappable, use, view } from '#kit';
import { ServerRow } from '#m/login/ServerRow';
import { StartGame } from '#m/login/StartGame';
import { Agreements } from '#prefab/m/login/parts';

const chosenServer = view(ServerRow, (self) =>
  tappable(
    <Plate name="serverRow" size={[540, 72]}>
      <Text ref={self.mark} role="name" fontSize={24} outline={['#fff8e0', 2]} x={-212} />
      <Text ref={self.title} role="name" fontSize={30} color={COLOR.light} size={[290, 44]} x={-10} />
      <Text role="light" fontSize={23} color={COLOR.gold} text="选区" x={196} />
      <sprite src={art('arrow')} scale={0.6} x={240} />
    </Plate>,
  ),
);

export default view(StartGame, (self) => (
  <node name="startGame" pin="parent">
    {tappable(
      <node name="BtnNotice" node={self.BtnNotice} size={[84, 100]} pin={{ top: 48, right: 12 }}>
        <sprite src={art('medal-red')} y={8} />
        <Text role="title" fontSize={40} text="告" outline={[COLOR.redInk, 2.4]} y={9} />
        <Text role="count" text="公告" y={-36} />
      </node>,
    )}
    {place(chosenServer, { y: -290, with: [use(ServerRow, { ref: self.serverRow })] })}
    <sprite src={art('button-glow')} size={[320, 76]} y={-404} />
    <Btn name="BtnStart" node={self.BtnStart} form="l" width={320} text="开始游戏" y={-404} />
    <Agreements y={-490} />
  </node>
));
