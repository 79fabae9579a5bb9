import {
  art,
  BIG,
  BigPage,
  Btn,
  Card,
  Column,
  Picture,
  Plate,
  Rich,
  RoundBtn,
  Row,
  Text,
  use,
  VirtualList,
  view,
} from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { PassBar } from '#prefab/com/pass';
import { TimeDw } from '#s/com/TimeDw';
import { FSPass } from '#s/m/newAct/fsPass/v/FSPass';
import levelRow from './com/FSPsIl';

const LEVELS = 352;
const SIDE = 128;

/** The emblem at the left end of a row of prizes. */
const plate = { size: [116, 130], role: 'name', fontSize: 21 } as const;

export default view(FSPass, (self) => (
  <BigPage name="FSPass" gap={8} grows="scenery stage" most={100}>
    <Picture name="scenery" src="i/m/newAct/fsPass/bg" ref={self.scenery} height={288}>
      <node name="award" node={self.nAward} y={-66} scale={0.78} />
      <Plate solid name="season" size={[62, 168]} pin={{ left: 14, top: 14 }}>
        <Text name="word" ref={self.tSeason} role="title" fontSize={27} lineHeight={35} />
      </Plate>
      <Plate name="time" size={[320, 38]} pin={{ top: 12 }}>
        <Text
          ref={self.tTime}
          role="light"
          fontSize={20}
          size={[300, 32]}
          with={[use(TimeDw, { ref: self.countdown })]}
        />
      </Plate>
      <RoundBtn kind="help" name="help" node={self.bHelp} onTap={self.showRules} pin={{ right: 10, top: 8 }} />
      <Btn
        name="preview"
        form="s"
        tone="paper"
        width={132}
        text="大奖预览"
        pin={{ right: 12, bottom: 84 }}
        onTap={self.preview}
      />
      <Btn
        name="allPrize"
        node={self.nAllPrize}
        form="s"
        tone="jade"
        width={132}
        text="全民奖励"
        pin={{ right: 12, bottom: 14 }}
        onTap={self.showAllPrizes}
      />
    </Picture>
    <PassBar self={self}>
      <Btn
        name="buyLevels"
        node={self.bBuyLv}
        form="s"
        tone="jade"
        width={150}
        text="购买等级"
        onTap={self.buyLevels}
      />
    </PassBar>
    <Row name="prizes" size={[BIG.width, LEVELS]} gap={4}>
      <Column name="plates" size={[SIDE, LEVELS]} gap={16} justify="center">
        <Card {...plate}>
          <sprite name="free" ref={self.freePlate} size={[76, 76]} y={14} />
          <Text text="免费" {...plate} size={[100, 28]} y={-42} />
        </Card>
        <sprite name="emblem" ref={self.emblem} size={[52, 52]} />
        <Card {...plate} node={self.nGold}>
          <sprite name="paid" ref={self.paidPlate} size={[76, 76]} y={14} />
          <Text text="进阶" {...plate} size={[100, 28]} y={-42} />
          <sprite name="lock" node={self.nLock} src={art('lock')} scale={0.8} x={36} y={40} />
        </Card>
      </Column>
      <VirtualList
        name="levels"
        ref={self.levels}
        render={self.renderLevel}
        item={levelRow}
        horizontal
        gap={5}
        size={[BIG.width - SIDE - 4, LEVELS]}
      />
    </Row>
    <Card name="stage" size={[BIG.width, 126]}>
      <Text name="level" ref={self.tStageLv} role="heading" fontSize={24} size={[124, 36]} x={-258} />
      <ItemRow name="free" node={self.nStage1} side={84} gap={8} anchor={[0, 0.5]} x={-186} />
      <sprite src={art('line-upright')} size={[4, 90]} x={36} />
      <ItemRow name="paid" node={self.nStage2} side={84} gap={8} anchor={[0, 0.5]} x={60} />
    </Card>
    <Rich name="tips" fontSize={21} text="升至<color=#12a710>【指定等级】</c>领取<color=#12a710>【全部等级奖励】</c>" />
    <Row name="foot" height={78} gap={26}>
      <Btn name="getExp" form="l" tone="paper" width={200} text="获取经验" onTap={self.goToTasks} />
      <Btn
        name="active"
        node={self.bActive}
        form="l"
        width={240}
        label={{ ref: self.activeText }}
        onTap={self.activate}
      />
      <Btn name="get" node={self.bGet} form="l" width={240} text="一键领取" active={false} onTap={self.claimAll} />
    </Row>
    <Rich name="bought" ref={self.tAllBuy} fontSize={19} />
  </BigPage>
));
