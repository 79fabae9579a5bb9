import {
  BIG,
  BigPage,
  Btn,
  Card,
  Check,
  COLOR,
  Picture,
  Plate,
  place,
  Row,
  Scroll,
  StepBtn,
  Text,
  tappable,
  use,
  view,
} from '#kit';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Clock } from '#prefab/com/clock';
import { XldxBtnAct } from '#s/m/newAct/fndBao/xldx/v/XldxBtnAct';
import { XldxUi } from '#s/m/newAct/fndBao/xldx/v/XldxUi';
import { SkipCheck } from '../com/hunt';

const BOARD = [640, 900] as const;
const ART = 'i/m/daily/xldx/';

const tile = (
  <node name="tile" size={[116, 116]}>
    <sprite name="stone" src={`${ART}tile`} y={-10} />
    <node name="model" />
    <ItemCell name="item" side={56} y={12} />
  </node>
);

const eventButton = view(XldxBtnAct, (self) => (
  <node name="XldxBtnAct" size={[186, 68]}>
    <sprite ref={self.Bg} scale={0.8} x={-56} />
    <Plate node={self.LeTi} size={[104, 32]} x={34}>
      <Clock ref={self.clock} fontSize={18} />
    </Plate>
  </node>
));

/** A round button with its name below. */
const entry = (name: string, icon: string, text: string, x: number) => (
  <node name={name} size={[84, 92]} x={x}>
    <sprite src={icon} size={[66, 66]} y={8} />
    <Text role="light" text={text} fontSize={19} y={-36} />
  </node>
);

export default view(XldxUi, (self) => (
  <BigPage name="XldxUi" grows="window" gap={8} over={<node name="topUi" node={self.topUi} zIndex={9} />}>
    <Plate solid size={[BIG.width, 54]}>
      <Text name="floor" ref={self.curLev} role="title" fontSize={28} x={-250} />
      <Text name="left" ref={self.leftTi} role="light" />
      <Btn form="s" tone="paper" width={96} name="BtnLog" text="事件" x={206} scale={0.9} onTap={self.openLog} />
      <Btn form="s" tone="paper" width={80} name="BtnHelp" text="规则" x={286} scale={0.9} onTap={self.showRules} />
    </Plate>
    <node name="window" size={[BIG.width, 630]}>
      <Scroll ref={self.scView} size={[BIG.width, 630]} padding={0} pin="parent">
        <Picture name="board" node={self.board} src={`${ART}board`} size={BOARD}>
          {place(tile, { node: self.tile, active: false })}
          <sprite name="ZhongDian" src={`${ART}gate`} x={-244} y={376} zIndex={1} />
          <node name="figures" node={self.figures} zIndex={200} />
        </Picture>
      </Scroll>
      <node name="boardFx" node={self.boardFx} scale={2} y={100} />
    </node>
    <Card deep name="controls" size={[BIG.width, 250]}>
      {tappable(
        <node name="luoPan" node={self.luoPan} size={[220, 220]}>
          <sprite src={`${ART}compass`} />
          <sprite src={`${ART}compass-rim`} />
          <sprite name="ZhiZhen" node={self.ZhiZhen} src={`${ART}compass-hub`} />
        </node>,
        { onTap: self.roll },
      )}
      <Plate solid size={[196, 100]} x={-214} y={58}>
        {tappable(place(entry('PriceA', 'i/m/bag/itIcon/502', '层数奖励', -48), { node: self.PriceA }), {
          onTap: self.openFloorRewards,
        })}
        {tappable(place(entry('BagA', 'i/m/bag/itIcon/501', '临时背包', 48), { node: self.BagA }), {
          onTap: self.openBag,
        })}
      </Plate>
      <Row height={40} gap={6} x={-214} y={-26}>
        <sprite ref={self.rollIcon} size={[32, 32]} />
        <Text name="tokens" ref={self.leftIt} role="number" />
        <StepBtn kind="plus" name="getIt" onTap={self.getIt} />
      </Row>
      <SkipCheck ref={self.skip} x={-214} y={-86} />
      <Btn
        name="BtnFjdx"
        node={self.BtnFjdx}
        tone="jade"
        text="分金定穴"
        width={180}
        x={214}
        y={58}
        onTap={self.chooseCell}
      />
      <Check
        name="auto"
        ref={self.autoRoleNode}
        text="自动寻龙"
        color={COLOR.text}
        x={214}
        y={-20}
        onChange={self.flipAuto}
      />
      <node name="autoFx" node={self.autoFx} x={214} y={-40} />
      <Text node={self.hint} role="caption" text="点击罗盘寻龙" x={214} y={-82} />
      {tappable(
        place(eventButton, {
          name: 'EventShow',
          x: 214,
          y: -80,
          active: false,
          with: [use(XldxBtnAct, { ref: self.EventShow })],
        }),
        { onTap: self.openEvents },
      )}
    </Card>
  </BigPage>
));
