import { BlockTouches } from '#engine';
import type { NodeProps } from '#engine/markup';
import { art, at, Badge, Paper, RoundBtn, Scroll, TabFaces, TitlePlate, tappable, use, view } from '#kit';
import { ScrollView_LR } from '#m/com/ScrollView_LR';
import { WinFrm } from '#m/ui/WinFrm';

const PAPER = { size: [700, 1048], y: 18 } as const;
/** As wide as the widest screen, and high enough to reach under a notch. */
const LACQUER = [960, 160] as const;
/** Four tabs end before the arrow. */
const TAB_PITCH = 148;

function Bar({ edge, side }: { edge: number; side: 1 | -1 }) {
  return (
    <>
      <sprite src={art('lacquer-bar')} size={LACQUER} y={edge + side * 239} scaleY={-1} />
      <sprite src={art('lacquer-bar')} size={LACQUER} y={edge + side * 80} />
      <sprite name="rail" src={art('rail')} size={[LACQUER[0] + 80, 6]} y={edge} />
    </>
  );
}

/** The tabs fade out below it, so that it lies on no letters. */
function TabArrow({ to, inset, badge }: { to: 'left' | 'right'; inset: number; badge: NodeProps['node'] }) {
  const side = to === 'left' ? 1 : -1;
  return (
    <node name={to} size={[64, 112]} pin={{ [to]: inset }} active={false}>
      <sprite src={art('fade')} color="#14424a" size={[112, 40]} angle={side * 90} x={side * 6} />
      <sprite src={art('arrow')} scaleX={side * -0.7} scaleY={0.7} />
      <Badge node={badge} x={side * -9} y={25} active={false} />
    </node>
  );
}

export default view(WinFrm, (self) => (
  <node name="WinFrm" pin="screen" with={[use(BlockTouches)]}>
    <sprite name="backdrop" src={art('lacquer-field')} size={[960, 1600]} />
    <node name="page" node={self.page}>
      <Paper name="paper" ref={self.paper} {...PAPER}>
        <sprite name="rim" node={self.bareRim} src={art('frame-window')} pin="parent" active={false} />
      </Paper>
      <node name="content" node={self.content} size={[720, 1280]} />
    </node>
    <node name="head" node={self.head} size={[720, 84]} pin={{ top: 0 }}>
      <node name="bar">
        <Bar edge={-43} side={1} />
        <TitlePlate name="title" y={-13} label={{ ref: self.title, fontSize: 44 }} />
      </node>
    </node>
    <node name="foot" node={self.foot} size={[720, 112]} pin={{ left: 0, right: 0, bottom: 0 }}>
      <node name="bar" size={[720, 112]} pin={{ left: 0, right: 0 }}>
        <Bar edge={55} side={-1} />
        <sprite name="crest" node={self.crest} src={art('crest')} y={68} active={false} />
        <RoundBtn kind="back" node={self.btn_back} pin={{ left: 14 }} />
        <Scroll
          name="tabs"
          node={self.node_SV}
          content={self.tabRow}
          horizontal
          gap={TAB_PITCH - 142}
          padding={4}
          size={[616, 124]}
          y={-2}
          pin={{ left: 96, right: 8 }}
          with={[
            use(ScrollView_LR, { ref: self.tabBar, left: at('../left'), right: at('../right'), itemWidth: TAB_PITCH }),
          ]}
        />
        <TabArrow to="left" inset={76} badge={self.badgeBefore} />
        <TabArrow to="right" inset={-12} badge={self.badgeBeyond} />
        {tappable(<TabFaces node={self.tabTemplate} active={false} />)}
      </node>
    </node>
  </node>
));
