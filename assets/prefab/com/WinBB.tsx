import { place, RoundBtn, Text, tappable, use, view } from '#kit';
import { WinFrm } from '#m/ui/WinFrm';
import { WinBB } from '#s/com/v/WinBB';
import Frame from './WinFrm';

const letters = { role: 'heading', size: [122, 50] } as const;

/** The view hangs the three pieces into the frame's bars. */
export default view(WinBB, (self) =>
  place(Frame, {
    name: 'WinBB',
    with: [use(WinFrm, { ref: self.frame })],
    children: [
      <sprite name="TitleImg" ref={self.TitleImg} active={false} />,
      <RoundBtn kind="close" node={self.bClose1} x={318} onTap={self.closeSelf} />,
      tappable(
        <node name="prefTab" node={self.prefTab} size={[142, 76]} active={false}>
          <sprite name="imgBg" size={[142, 78]} />
          <sprite name="imgTitle" />
          <Text name="off" {...letters} fontSize={29} gradient={['#e9f6ee', '#a9cfc6']} outline={['#0a2630', 2]} />
          <Text name="on" {...letters} fontSize={30} color="#8d3c16" outline={['#fff8dc', 2.4]} />
          <sprite name="SpriteMark" x={14} y={38} active={false} />
          <sprite name="Tag" src="i/m/actIcn/img_shuangbei" x={-42} y={38} active={false} />
        </node>,
      ),
    ],
  }),
);
