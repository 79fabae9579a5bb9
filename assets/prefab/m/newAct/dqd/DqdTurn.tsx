import { Mask } from '#engine';
import { art, BIG, BigPage, Btn, Check, COLOR, Column, Plate, place, Rich, Row, Text, use, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { RollingLog } from '#prefab/com/widget/prizeCells';
import { DqdTurn } from '#s/m/newAct/dqd/v/wheel/DqdTurn';
import { Turn } from '#s/m/newAct/zxsy/v/turn/Turn';
import { ScoreBar, SkipCheck } from '../fndBao/com/hunt';
import { DrawBar } from '../fndBao/fndXan/com/FdXBtn';
import outer from './com/YHMZR1';
import inner from './com/YHMZR2';

const WHEELS = 'i/m/newAct/dqd/wheel';

export default view(DqdTurn, (self) => (
  <BigPage name="DqdTurn" grows="head" gap={4}>
    <ActivityHead rules ref={self.head} src="i/com/vista/festival" size={[BIG.width, 676]}>
      <node name="SpineNode" node={self.SpineNode} y={-12} />
      <node name="wheels" y={-12}>
        <sprite src={`${WHEELS}-outer`} />
        <sprite src={`${WHEELS}-outer-rim`} />
        <sprite src={`${WHEELS}-inner`} />
        <node name="pool" size={[176, 176]} with={[use(Mask, { type: 'ellipse' })]}>
          <sprite src={art('glow')} color="#0e3f4a" size={[300, 300]} />
          <node name="NodeMask" node={self.NodeMask} />
        </node>
        <sprite src={art('head-ring')} size={[196, 196]} />
        <Column gap={0} size={[150, 110]} justify="center">
          <Text role="light" text="仙池" />
          <Text name="LabValue" ref={self.LabValue} role="count" fontSize={38} color={COLOR.gold} />
        </Column>
        {place(outer, { name: 'NodeTurn2', with: [use(Turn, { ref: self.wheel2 })] })}
        {place(inner, { name: 'NodeTurn1', with: [use(Turn, { ref: self.wheel1 })] })}
        <node name="gate" x={-100} y={119}>
          <Text role="count" text={'外轮'} color={COLOR.gold} fontSize={22} />
          <node name="gateFx" node={self.gateFx} active={false} />
        </node>
      </node>
      <Btn
        name="BtnRank"
        form="s"
        tone="red"
        text="积分榜"
        width={104}
        pin={{ left: 10, bottom: 12 }}
        onTap={self.showBoard}
      />
      <Btn
        name="LabPercent"
        form="s"
        tone="jade"
        text="概率"
        width={104}
        pin={{ right: 10, bottom: 12 }}
        onTap={self.showOdds}
      />
    </ActivityHead>
    <Row name="settings" gap={16} height={46}>
      <SkipCheck name="TogSkip" />
      <Plate name="TogNode2" node={self.TogNode2} size={[160, 46]}>
        <Check name="TogOneKey" ref={self.TogOneKey} text="一键自选" color={COLOR.light} onChange={self.chooseAll} />
      </Plate>
      <Btn name="LabGo" form="s" tone="paper" text="前往获取" width={130} onTap={self.goToSource} />
    </Row>
    <ScoreBar ref={self.gifts} width={640} />
    <Plate solid size={[BIG.width - 8, 62]}>
      <Rich name="RichDesc1" ref={self.RichDesc1} role="light" fontSize={18} y={14} />
      <RollingLog ref={self.log} size={[600, 27]} line={{ fontSize: 18, lineHeight: 27 }} y={-13} />
    </Plate>
    <DrawBar ref={self.bar} />
  </BigPage>
));
