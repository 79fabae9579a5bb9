import {
  art,
  Badge,
  Btn,
  Card,
  COLOR,
  Paper,
  Picture,
  Plate,
  RoundBtn,
  Row,
  Text,
  tappable,
  use,
  Veil,
  view,
} from '#kit';
import { Tap } from '#m/cmp/Tap';
import { CLOSE_SOUND } from '#m/ui/Taps';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { TimeDw } from '#s/com/TimeDw';
import { ThmGft } from '#s/m/newAct/thmGft/v/ThmGft';

/** The tab of a gift; the view copies it. */
const tab = tappable(
  <sprite name="tab" src={art('button-paper-s-up')} size={[180, 58]}>
    <Text name="off" fontSize={23} size={[160, 40]} />
    <sprite name="on" src={art('button-red-s-up')} size={[180, 58]} active={false}>
      <Text name="text" role="light" fontSize={23} size={[160, 40]} />
    </sprite>
    <Badge x={80} y={22} active={false} />
  </sprite>,
);

export default view(ThmGft, (self) => (
  <node name="ThmGft">
    <Veil with={[use(Tap, { handler: self.colse, sound: CLOSE_SOUND })]} />
    <Paper name="panel" size={[650, 860]}>
      <Picture
        name="picture"
        node={self.picture}
        ref={self.ground}
        src="i/com/vista/heaven"
        size={[590, 430]}
        anchor={[0.5, 0]}
        y={-38}
      >
        <sprite name="bottom" ref={self.bottomFrame} y={22} />
        <node name="stage" y={190}>
          <sprite name="prize" ref={self.prize} x={-140} y={10} />
          <node name="holder" node={self.holder} x={-140} y={-130} />
        </node>
        <sprite name="title1" ref={self.titles[1]} x={140} y={240} />
        <sprite name="title2" ref={self.titles[2]} x={140} y={170} />
        <sprite name="new" node={self.newMark} src={art('tag')} size={[86, 40]} x={246} y={320}>
          <Text role="count" fontSize={22} text="新品" />
        </sprite>
        <Btn
          name="preview"
          node={self.preview}
          form="s"
          tone="jade"
          text="预览"
          x={216}
          y={92}
          onTap={self.showPreview}
        />
        <Row name="terms" height={40} gap={12} y={28}>
          {tappable(
            <Plate name="time" node={self.timeBox} size={[330, 40]}>
              <Text
                ref={self.time}
                role="light"
                size={[280, 32]}
                x={-18}
                with={[use(TimeDw, { ref: self.countdown })]}
              />
              <sprite src="i/com/g/img_gth" size={[28, 28]} x={142} />
            </Plate>,
            { onTap: self.showTimes },
          )}
          <Plate name="count" node={self.countBox} size={[150, 40]}>
            <Text role="light" text="限购" align="left" x={-62} />
            <Text ref={self.count} role="count" align="right" x={62} />
          </Plate>
        </Row>
      </Picture>
      <Row name="tabs" node={self.tabs} gap={14} height={58} y={352} active={false}>
        {tab}
      </Row>
      <Card deep size={[590, 132]} y={-118}>
        <ItemRow node={self.rewards} side={98} gap={18} />
      </Card>
      <Btn name="buy" node={self.buyBtn} form="l" label={{ ref: self.buyText }} sub="" y={-250} onTap={self.buy}>
        <Badge node={self.claimDot} name="redDot" active={false} x={108} y={30} />
      </Btn>
      <Text name="price" ref={self.price} role="number" fontSize={30} color={COLOR.red} y={-308} />
      <sprite name="bought" node={self.bought} src="i/m/newAct/thmGft/bought" y={-250} active={false} />
      <Text name="locked" node={self.lockedTip} ref={self.lockedText} color={COLOR.red} y={-250} active={false} />
      <Text name="tip" ref={self.tip} role="caption" fontSize={19} y={-352} />
      <sprite name="top" ref={self.topFrame} y={424} />
      <sprite name="title0" ref={self.titles[0]} y={430} />
      <RoundBtn kind="close" onTap={self.colse} x={307} y={421} />
    </Paper>
  </node>
));
