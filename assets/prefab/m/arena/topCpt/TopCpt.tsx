import type { TextProps } from '#kit';
import { art, BigPage, Btn, Card, COLOR, Picture, Plate, Text, tappable, view } from '#kit';
import { Countdown, Help } from '#prefab/com/widgets';
import { IconBtn } from '#prefab/m/sect/com/famParts';
import { PEAK_RULES } from '#s/m/arena/topCpt/ids';
import { TopCpt } from '#s/m/arena/topCpt/v/TopCpt';

const MARKERS = [
  ['报名', 'teal'],
  ['预选', 'blue'],
  ['淘汰', 'red'],
];
const CLOCKS = ['报名开始', '报名截止', '预选赛开始', '预选赛结束', '淘汰赛开始', '淘汰赛结束'];
const UPPER = 46;
const LOWER = -24;

const Note = (props: TextProps) => <Text role="heading" y={LOWER} {...props} />;

export default view(TopCpt, (self) => {
  const contents = [
    <node />,
    <node y={LOWER}>
      <Text text="报名人数" x={-236} y={16} />
      <Text ref={self.S_PerNum} role="number" x={-236} y={-16} />
      <Btn name="S_BtnSign" node={self.S_BtnSign} form="l" text="报名" onTap={self.signUp} />
      <Note node={self.S_YBM1} text="已报名" color={COLOR.greenInk} y={0} />
    </node>,
    <node>
      <Note node={self.S_YBM2} text="已报名" color={COLOR.greenInk} />
      <Note node={self.S_YJZ} text="报名已截止" />
    </node>,
    <node>
      <Btn name="S_BtnJR" node={self.S_BtnJR} form="l" text="进入赛场" onTap={self.join} y={LOWER} />
      <Note node={self.S_JRTip} text="托管中，系统正在为您参赛" />
    </node>,
    <node />,
    <node />,
    <node />,
  ];
  return (
    <BigPage name="TopCpt" grows="picture" gap={10}>
      <Picture src="i/m/arena/topCpt/top" size={[652, 660]}>
        <node name="top_Node1" node={self.top_Node1} y={-54} />
        <node name="top_Node2" node={self.top_Node2} y={-58} />
        <node pin={{ top: 0 }}>
          <Help name="btn_Help" msgId={PEAK_RULES} x={-288} y={-44} />
          <node name="N_tuo" node={self.N_tuo} x={-196} y={-62}>
            <IconBtn name="btn_tuo" src="i/m/arena/entrust" text="托管" onTap={self.entrust} />
            {tappable(
              <Plate name="N_tT_C" node={self.N_tTips} solid size={[150, 64]} x={126}>
                <Text role="light" fontSize={19} text={'没空参赛？\n试试托管 ×'} />
              </Plate>,
              { onTap: self.hideTip },
            )}
          </node>
          <node name="N_tuoAni" node={self.N_tuoAni} x={-196} y={-50}>
            <sprite src="i/m/arena/entrust" size={[78, 78]} />
            <node name="effect" />
            <Text role="count" text="托管中" y={-50} />
          </node>
          <IconBtn name="btn_MR" src="i/m/arena/hall" text="名人堂" onTap={self.openHall} x={68} y={-62} />
          <IconBtn name="btn_JL" src="i/m/arena/guess" text="竞猜大奖" onTap={self.openGuessPrizes} x={168} y={-62} />
          <IconBtn name="btn_DJ" src="i/m/arena/prizes" text="竞技大奖" onTap={self.openPrizes} x={268} y={-62} />
        </node>
      </Picture>
      <Plate solid size={[652, 146]}>
        {[-105, 105].map((x, at) => (
          <sprite src={art('white')} color="#3d5f68" size={[124, 6]} x={x} y={20}>
            <sprite node={self.pro[at]} src={art('white')} color={COLOR.gold} size={[124, 6]} />
          </sprite>
        ))}
        {MARKERS.map(([text, tone], at) => (
          <node x={210 * (at - 1)} y={20}>
            <node node={self.ani[at]} />
            <sprite src={art(`medal-${tone}`)} size={[82, 82]} />
            <Text role="title" fontSize={28} text={text} />
            <sprite node={self.sign_over[at]} src={art('check-mark')} x={32} y={-24} />
            <Text ref={self.sign_state[at]} role="light" fontSize={22} y={-64} />
          </node>
        ))}
      </Plate>
      <Card deep size={[652, 170]}>
        {contents.map((content, at) => (
          <node name={`stage_${at + 1}`} node={self.stage[at]} active={false}>
            {at < CLOCKS.length && (
              <Countdown ref={self.S_T[at]} prefix={`距离${CLOCKS[at]}：`} fontSize={24} y={UPPER} />
            )}
            {at % 2 === 0 && <Text ref={self.lab[at]} fontSize={24} y={UPPER} />}
            {content}
          </node>
        ))}
      </Card>
    </BigPage>
  );
});
