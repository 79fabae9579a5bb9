import {
  art,
  Badge,
  Bar,
  BIG,
  BigPage,
  Btn,
  COLOR,
  Heading,
  Paper,
  Picture,
  Plate,
  place,
  Rich,
  RoundBtn,
  Row,
  Text,
  tappable,
  use,
  VirtualList,
  view,
} from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell, ItemRow } from '#prefab/com/bag/BgItem';
import { SkipCheck } from '#prefab/m/newAct/fndBao/com/hunt';
import { CBBtns } from '#s/m/xinFCB/v/wheel/CBBtns';
import { CBTurn } from '#s/m/xinFCB/v/wheel/CBTurn';
import drawButtons from './CBBtns';

const SIDE = 98;
/** Column and row of the slots, clockwise from the upper left. */
const RING = ['00', '10', '20', '30', '31', '32', '33', '23', '13', '03', '02', '01'];

const logLine = (
  <node size={[350, 28]}>
    <Rich name="line" role="light" fontSize={18} />
  </node>
);

export default view(CBTurn, (self) => (
  <BigPage
    name="CBTurn"
    grows="head ListNode"
    gap={8}
    over={
      <Paper name="bigPriNode" node={self.bigPriNode} size={[520, 260]} y={60} active={false}>
        <Heading text="榜首大奖" line={120} y={78} />
        <ItemRow node={self.bigPrizes} side={98} gap={20} />
        <Text role="caption" fontSize={20} text="冲榜结束时名列第一，即可通过邮件获得" y={-84} />
        <RoundBtn kind="close" name="close" x={244} y={114} onTap={self.toggleBigPrize} />
      </Paper>
    }
  >
    <ActivityHead ref={self.head} src="i/com/top/moon">
      <Text role="title" fontSize={76} text="冲榜转盘" x={-130} y={-2} />
      <Text role="light" fontSize={24} text="转出好礼，助你夺魁" x={-130} y={-66} />
      {tappable(
        <node name="firstPrize" node={self.rwdHolder} size={[200, 170]} x={196} y={-26}>
          <sprite src={art('dais')} scale={0.42} y={-42} />
          <node node={self.rwdSp} y={-36} />
          <Plate solid size={[220, 36]} y={-66}>
            <Row gap={6}>
              <Text role="light" fontSize={19} text="榜首大奖" />
              <Text ref={self.rwdLab} role="light" fontSize={19} color={COLOR.gold} />
            </Row>
          </Plate>
        </node>,
        { onTap: self.toggleBigPrize },
      )}
    </ActivityHead>
    <Row gap={12}>
      <Text text="转盘积分" />
      <Bar ref={self.jfBar} tone="amber" width={380} label={{ ref: self.jfLab, name: 'jfLab' }} />
      <Btn name="TabGearBtn" form="s" tone="jade" width={140} text="积分奖励" onTap={self.showGears}>
        <Badge node={self.gearDot} x={62} y={18} active={false} />
      </Btn>
    </Row>
    <Picture name="ListNode" src="i/com/vista/festival" size={[BIG.width, 480]}>
      {RING.map(([column, row], at) => (
        <node node={self.selectNodeList[at]} x={(Number(column) - 1.5) * 168} y={(1.5 - Number(row)) * 114}>
          <ItemCell name="p" side={SIDE} />
          <node name="glow" scale={0.9} />
          <sprite name="sel" src={art('cell-chosen')} size={[SIDE + 10, SIDE + 10]} active={false}>
            <sprite src={art('glow')} color={COLOR.gold} size={[170, 170]} opacity={150} />
          </sprite>
        </node>
      ))}
      <Plate solid size={[380, 214]}>
        <Text role="title" fontSize={28} text="全服记录" y={80} />
        <VirtualList
          name="log"
          ref={self.log}
          render={self.renderLog}
          item={logLine}
          size={[350, 150]}
          gap={2}
          padding={0}
          y={-18}
        />
      </Plate>
    </Picture>
    <Row gap={12}>
      <Btn name="GLYL" form="s" tone="paper" width={140} text="概率一览" onTap={self.showOdds} />
      <Btn name="MyRecord" form="s" tone="paper" width={140} text="我的记录" onTap={self.openRecord} />
      <Btn
        name="rankBtn"
        node={self.rankBtn}
        form="s"
        tone="paper"
        width={140}
        text="排行榜"
        onTap={self.showRanking}
      />
      <SkipCheck name="jumpAni" />
    </Row>
    {place(drawButtons, { with: [use(CBBtns, { ref: self.buttons })] })}
    <Rich ref={self.RiDesc} fontSize={20} />
  </BigPage>
));
