import { CloseHint, Paper, RoundBtn, Scroll, TitlePlate, Veil, view } from '#kit';
import { LinkText } from '#prefab/com/widgets';
import { Resume, RULES_MARGIN } from '#s/com/v/Resume';

const SIDE = RULES_MARGIN.width / 2;
const ABOVE = 72;

export default view(Resume, (self) => (
  <node name="Resume">
    <Veil node={self.bg} />
    <Paper name="Layout" node={self.node_size} size={[570, 500]}>
      <Scroll
        ref={self.contentScroll}
        content={self.LabelTip}
        padding={0}
        size={[570 - RULES_MARGIN.width, 500 - RULES_MARGIN.height]}
        pin={{ left: SIDE, right: SIDE, top: ABOVE, bottom: RULES_MARGIN.height - ABOVE }}
      >
        <LinkText name="rules" ref={self.content} align="left" anchor={[0.5, 0.5]} fontSize={23} lineHeight={36} />
      </Scroll>
      <TitlePlate label={{ ref: self.title }} width={300} pin={{ top: -36 }} />
      <RoundBtn kind="close" node={self.closebtn} pin={{ top: -23, right: -14 }} />
      <CloseHint pin={{ bottom: -56 }} />
    </Paper>
  </node>
));
