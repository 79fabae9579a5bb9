import { BIG, BigPage, Btn, Column, Picture, Plate, Rich, Row, Text, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { ZQXBPan } from '#s/m/newAct/fndBao/v/score/ZQXBPan';
import { FirstPrizeBubble, ScoreBar } from '../com/hunt';
import { DrawBar } from '../fndXan/com/FdXBtn';

export default view(ZQXBPan, (self) => (
  <BigPage name="ZQXBPan" grows="showcase" gap={8}>
    <ActivityHead ref={self.head} src="i/com/top/desert" size={[BIG.width, 206]}>
      <FirstPrizeBubble ref={self.firstPrize} x={170} y={22} />
    </ActivityHead>
    <Picture name="showcase" src="i/com/vista/desert" size={[BIG.width, 372]}>
      <Column gap={10}>
        <ItemRow node={self.holders[0]} side={118} gap={46} />
        <ItemRow node={self.holders[1]} side={92} gap={11} />
        <ItemRow node={self.holders[2]} side={92} gap={11} />
      </Column>
    </Picture>
    <Row gap={14} height={46}>
      <Btn name="GLNode" form="s" tone="paper" width={130} text="概率" onTap={self.showOdds} />
      <Rich ref={self.richText} fontSize={20} />
      <Btn name="goToNode" form="s" tone="jade" width={150} text="前往获取" onTap={self.goToRecharge} />
    </Row>
    <Text ref={self.goToTip} role="caption" />
    <ScoreBar ref={self.gifts} width={640} />
    <Plate solid size={[BIG.width, 80]}>
      <RollingLog ref={self.log} size={[600, 64]} />
    </Plate>
    <DrawBar ref={self.bar} />
  </BigPage>
));
