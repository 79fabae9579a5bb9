import { Skeleton } from '#engine';
import { skeleton } from '#engine/markup';
import { art, Bar, BIG, BigPage, Btn, Card, COLOR, Picture, RoundBtn, Row, Text, tappable, use, view } from '#kit';
import { ActivityHead } from '#prefab/com/activity';
import { RollingPrizes } from '#prefab/com/widget/prizeCells';
import { ZDUI } from '#s/m/newAct/zdkh/v/ZDUI';

const EFFECTS = 'e/newAct/zdkh/';
const EGGS = [
  ['gold', '黄金蛋', 'ui_8126'],
  ['platinum', '铂金蛋', 'ui_8127'],
  ['diamond', '钻石蛋', 'ui_8128'],
] as const;
const COLUMN = [104, 430] as const;

export default view(ZDUI, (self) => {
  const choose = [self.chooseGold, self.choosePlatinum, self.chooseDiamond];
  const smash = [self.smashOnce, self.smashTen];
  const doors = [
    ['odds', '概率', self.showOdds],
    ['prizes', '预览', self.showPrizes],
    ['showcase', '大奖', self.openPrize],
    ['treasury', '宝库', self.showTreasury],
  ] as const;
  return (
    <BigPage name="ZDUI" gap={8} grows="ground">
      <ActivityHead rules ref={self.head} src="i/m/newAct/banner/eggs" />
      <Row name="eggTabs" height={74} gap={12}>
        {EGGS.map(([name, text], index) =>
          tappable(
            <sprite name={name} node={self.topEggBtn[index]} src={art('button-paper-m-up')} size={[200, 62]}>
              <sprite name="chosen" src={art('button-amber-m-up')} size={[200, 62]} active={false} />
              <Text role="heading" text={text} />
            </sprite>,
            { onTap: choose[index] },
          ),
        )}
      </Row>
      <Picture name="ground" src="i/m/newAct/zdkh/ground" height={454}>
        <Card name="left" size={[COLUMN[0] + 8, COLUMN[1] + 8]} opacity={210} x={-262} pin={{ top: 8, bottom: 8 }}>
          <RollingPrizes ref={self.l_scroll} size={COLUMN} pin={{ top: 4, bottom: 4 }} />
        </Card>
        <Card name="right" size={[COLUMN[0] + 8, COLUMN[1] + 8]} opacity={210} x={262} pin={{ top: 8, bottom: 8 }}>
          <RollingPrizes ref={self.r_scroll} size={COLUMN} pin={{ top: 4, bottom: 4 }} />
        </Card>
        <sprite name="title" ref={self.titleSpr} y={186} />
        <sprite src={art('pedestal')} y={-118} />
        {EGGS.map(([, , file], index) => (
          <node
            name={`egg${index}`}
            y={16}
            active={false}
            with={[
              use(Skeleton, {
                ref: self.eggs[index],
                skeletonData: skeleton(EFFECTS + file),
                defaultAnimation: 'idle',
              }),
            ]}
          />
        ))}
        <node
          name="blow"
          y={16}
          with={[use(Skeleton, { ref: self.blow, skeletonData: skeleton(`${EFFECTS}ui_8129`) })]}
        />
        <Row name="doors" height={50} gap={5} y={-190}>
          {doors.map(([name, text, onTap]) => (
            <Btn
              name={name}
              form="s"
              tone={name === 'treasury' ? 'jade' : 'paper'}
              width={98}
              text={text}
              onTap={onTap}
            />
          ))}
        </Row>
        <Card name="prizePanel" node={self.prizePrevPan} size={[340, 330]} y={6}>
          <Text role="heading" fontSize={26} text="砸蛋大奖" y={128} />
          <sprite src={art('rays')} color={COLOR.gold} size={[300, 300]} y={6} />
          <sprite src={art('pedestal')} scale={0.7} y={-78} />
          <node name="prize" node={self.prize} size={[110, 110]} y={6} />
          <Text name="prizeName" ref={self.prizeName} role="name" fontSize={25} size={[300, 34]} y={-126} />
          <RoundBtn kind="close" name="closePrize" onTap={self.closePrize} x={158} y={150} scale={0.8} />
        </Card>
      </Picture>
      <Text name="tips" ref={self.priSelDesc} role="caption" fontSize={20} size={[BIG.width, 28]} />
      <Bar name="luck" ref={self.lckyBar} tone="amber" size={[520, 30]} label={{ ref: self.lckyBarLab }} />
      <Row name="blows" height={112} gap={40}>
        {['砸1次', '砸10次'].map((text, index) => (
          <node name={`blow${index}`} size={[250, 112]}>
            <Row name="cost" height={34} gap={5} y={38}>
              <sprite ref={self.hammers[index]} size={[34, 34]} />
              <Text ref={self.counts[index]} role="number" fontSize={24} />
            </Row>
            <Btn
              name="smash"
              node={self.buttons[index]}
              form="l"
              width={230}
              text={text}
              tone={index ? 'amber' : 'jade'}
              y={-18}
              onTap={smash[index]}
            />
          </node>
        ))}
      </Row>
    </BigPage>
  );
});
