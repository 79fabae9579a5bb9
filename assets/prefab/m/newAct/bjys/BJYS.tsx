import { Bar, BIG, BigPage, Btn, Card, COLOR, Plate, Rich, Text, tappable, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { ItemCell } from '#prefab/com/bag/BgItem';
import { Head } from '#prefab/com/widgets';
import { BJYS } from '#s/m/newAct/bjys/v/BJYS';
import { Uses } from './com/uses';

const HEART = 'i/m/newAct/bjys/heart';
const SMALL = { form: 's', width: 108, tone: 'paper' } as const;

export default view(BJYS, (self) => (
  <BigPage name="BJYS" grows="head" gap={8}>
    <ActivityHead rules ref={self.head} src="i/m/newAct/bjys/shrine" size={[BIG.width, 500]}>
      <node name="aniBox" node={self.aniBox} />
      <Plate solid size={[210, 44]} y={-216}>
        <Text ref={self.aniName} role="title" fontSize={25} />
      </Plate>
      <Plate solid name="first" size={[170, 196]} x={-226} y={40}>
        <Text role="light" text="首位祈福" color={COLOR.gold} y={78} />
        <sprite src="i/com/kit/head-ring" size={[80, 80]} y={18} />
        <node name="firstBox" node={self.firstBox} y={18}>
          <Head ref={self.firstHead} side={80} />
        </node>
        <Text name="firstName" ref={self.firstName} role="light" fontSize={19} size={[156, 26]} y={-44} />
        <Text name="firstValue" ref={self.firstValue} role="count" y={-74} />
      </Plate>
      <node name="heart" x={222} y={50}>
        <sprite src={`${HEART}-empty`} size={[150, 150]} />
        <sprite
          src={HEART}
          ref={self.heart}
          size={[150, 150]}
          type="filled"
          fillType="vertical"
          fillStart={0}
          fillRange={0}
        />
        <Text name="heartTxt" ref={self.heartTxt} role="count" fontSize={24} />
        <Text name="addTip" ref={self.addTip} role="title" fontSize={38} color={COLOR.gold} y={70} active={false} />
      </node>
      <sprite name="award" ref={self.awardImg} size={[170, 44]} x={222} y={-56} />
      <sprite name="skill" ref={self.skillImg} size={[170, 44]} x={-226} y={-92} />
      <Btn name="btnOdds" {...SMALL} text="概率" x={-254} y={-160} onTap={self.showOdds} />
      <Btn name="btnPrev" {...SMALL} text="奖励预览" x={-254} y={-212} onTap={self.preview} />
      <Btn name="btnLog" {...SMALL} text="日志" x={254} y={-160} onTap={self.askLog} />
      <Btn name="btnRank" {...SMALL} text="祈福榜" x={254} y={-212} onTap={self.showRanks} />
    </ActivityHead>
    <Card name="step" size={[BIG.width, 112]}>
      <Text text="当前进度" align="left" x={-302} y={28} />
      <Bar ref={self.stepBar} tone="red" width={330} x={-20} y={28} label={{ ref: self.stepTxt, name: 'stepTxt' }} />
      <Rich ref={self.effectTxt} fontSize={20} align="left" x={-302} y={-26} />
      <Text role="caption" text="进度奖励" x={176} />
      <ItemCell name="stepRwd" node={self.stepRwd} side={86} x={266} />
    </Card>
    <Card name="score" size={[BIG.width, 90]}>
      <Text text="活动积分" align="left" x={-302} />
      <Bar ref={self.scoreBar} tone="amber" width={390} x={10} label={{ ref: self.scoreTxt, name: 'scoreTxt' }} />
      {tappable(
        <node name="btnScore" node={self.btnScore} size={[76, 76]} x={266}>
          <node name="shine" node={self.shine} scale={0.7} active={false} />
          <sprite src="i/m/bag/itIcon/503" size={[66, 66]} />
        </node>,
        { onTap: self.showScores },
      )}
    </Card>
    <Uses ref={self.uses} />
  </BigPage>
));
