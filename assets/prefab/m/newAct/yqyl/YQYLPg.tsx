import type { Element } from '#engine/markup';
import {
  art,
  Badge,
  BIG,
  BigPage,
  Btn,
  Card,
  COLOR,
  Column,
  Field,
  Gap,
  Plate,
  Row,
  Text,
  VirtualList,
  view,
} from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { TaskRow } from '#prefab/com/widget/ActTaskItem';
import { RowChoice } from '#prefab/com/widget/prizeCells';
import { Countdown } from '#prefab/com/widgets';
import { YQYLPg } from '#s/m/newAct/yqyl/v/YQYLPg';

const ART = 'i/m/newAct/yqyl/';
const PART = [BIG.width, 262] as const;

/** What to do, in three pictures. */
function Steps({ texts }: { texts: string[] }) {
  return (
    <Row gap={14} height={112}>
      {texts.flatMap((text, at): Element[] => [
        ...(at ? [<sprite src={art('arrow')} size={[26, 30]} />] : []),
        <Column gap={2} size={[150, 112]} justify="center">
          <sprite src={`${ART}step${at + 1}`} size={[74, 74]} />
          <Text role="caption" text={text} color={COLOR.text} />
        </Column>,
      ])}
    </Row>
  );
}

const label = (text: string) => <Text text={text} />;

export default view(YQYLPg, (self) => (
  <BigPage name="YQYLPg" grows="list" gap={8}>
    <ActivityHead rules time="none" ref={self.head} src={`${ART}banner_lxdl`}>
      <Plate name="time" node={self.N_Time} size={[290, 40]} pin={{ left: 14, top: 12 }} active={false}>
        <Countdown ref={self.L_ActTime} role="light" fontSize={21} prefix="剩余时间：" timeFm="d天H时i分" />
      </Plate>
    </ActivityHead>
    <Card name="N_YQYL" node={self.N_YQYL} size={PART}>
      <Column gap={10} size={PART} justify="center">
        <Steps texts={['分享邀请', '好友入世', '领取奖励']} />
        <Row gap={8} height={34}>
          {label('已邀请')}
          <Text name="L_YQtimes" ref={self.L_YQtimes} role="number" />
          <Gap size={30} />
          {label('今日可计邀请')}
          <Plate solid size={[76, 34]}>
            <Text name="L_YQNums" ref={self.L_YQNums} role="count" fontSize={22} />
          </Plate>
        </Row>
        <Btn name="B_LJYQ" text="立即邀请" onTap={self.share} />
      </Column>
    </Card>
    <Card name="N_MRFX" node={self.N_MRFX} size={PART} active={false}>
      <Column gap={12} size={PART} justify="center">
        <Steps texts={['选择好友', '每日分享', '领取奖励']} />
        <Text role="caption" text="每日0点重置分享次数" />
        <Btn name="B_MRFX" text="立即分享" onTap={self.shareDaily} />
      </Column>
    </Card>
    <Card name="N_HYZL" node={self.N_HYZL} size={PART} active={false}>
      <ItemCell node={self.N_Item} side={112} x={-236} y={42} />
      <Row gap={4} height={28} x={-236} y={-36}>
        {label('剩余')}
        <Text name="L_ItemNum" ref={self.L_ItemNum} role="number" />
      </Row>
      <Btn name="B_ZJJL" form="s" tone="paper" text="中奖记录" width={130} x={-236} y={-84} onTap={self.showLog} />
      <Column gap={8} size={[440, 130]} x={86} y={52} justify="center">
        <Row gap={6} height={32}>
          {label('已有')}
          <Text name="L_ZLNum" ref={self.L_ZLNum} role="number" />
          {label('为你助力，每')}
          <Text name="L_NeedPo" ref={self.L_NeedPo} role="number" />
          {label('人得1次抽奖')}
        </Row>
        <Row gap={6} height={32}>
          {label('可用抽奖次数')}
          <Text name="L_canCJTimes" ref={self.L_canCJTimes} role="number" />
          <Gap size={20} />
          {label('今日剩余')}
          <Text name="L_curTimes" ref={self.L_curTimes} role="number" />
        </Row>
        <Row gap={4} height={32}>
          {label('每次消耗')}
          <sprite ref={self.S_Icon} size={[34, 34]} />
          <Text name="L_Money" ref={self.L_Money} role="number" />
        </Row>
      </Column>
      <Btn name="B_ZLYQ" tone="jade" text="邀请助力" width={190} x={-20} y={-74} onTap={self.share} />
      <Btn name="B_SYS" node={self.drawBtn} text="抽奖" width={190} x={196} y={-74} onTap={self.tryLuck}>
        <Badge name="N_SRed" node={self.N_SRed} x={84} y={24} active={false} />
      </Btn>
    </Card>
    <Card name="N_FYTZ" node={self.N_FYTZ} size={PART} active={false}>
      <Column name="N_No" node={self.N_No} gap={14} size={PART} justify="center">
        <Text role="heading" text="结为同舟好友，共享充值返利" />
        <Field name="E_Box" ref={self.E_Box} size={[380, 58]} placeholder="请输入玩家ID" align="center" />
        <Btn name="B_TZBD" text="绑定好友" onTap={self.findPartner} />
      </Column>
      <node name="N_Have" node={self.N_Have} active={false}>
        <sprite src={`${ART}partner`} size={[150, 150]} x={-220} y={10} />
        <Column gap={12} size={[380, 130]} x={80} y={44} align="start" justify="center">
          <Row gap={14} height={34}>
            <Text name="L_Name" ref={self.L_Name} role="name" fontSize={27} />
            <Text name="L_Level" ref={self.L_Level} role="number" />
            <Text name="L_Online" ref={self.L_Online} role="number" />
          </Row>
          <Row gap={8} height={34}>
            {label('累计充值返利')}
            <Text name="L_GetMoney" ref={self.L_GetMoney} role="number" fontSize={26} />
          </Row>
        </Column>
        <Btn name="B_UnBind" tone="paper" text="解除绑定" x={80} y={-70} onTap={self.leavePartner} />
      </node>
    </Card>
    <VirtualList
      name="list"
      ref={self.SS_TaskList}
      render={self.renderTask}
      item={<TaskRow choice={<RowChoice />} />}
      stretch={0.6}
      size={[BIG.width, 470]}
      gap={8}
    />
  </BigPage>
));
