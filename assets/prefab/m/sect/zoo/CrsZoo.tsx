import { Card, COLOR, Column, Plate, place, Row, Scroll, Text, tappable, use, VirtualList, view } from '#kit';
import { Clock } from '#prefab/com/clock';
import { FoldButton, UnfoldButton } from '#prefab/com/scence/parts';
import { Countdown } from '#prefab/com/widgets';
import { Ownership } from '#prefab/m/boss/com/BosBlg';
import { CONTROLS_Y, Controls, Cure } from '#prefab/m/boss/com/controls';
import head from '#prefab/m/com/PetHed';
import { Edge, Medallion } from '#prefab/m/main/parts';
import { PetHed } from '#s/com/pet/v/PetHed';
import { CrsZoo } from '#s/m/sect/zoo/v/bar/CrsZoo';
import { AutoCatch, CoolDown } from './barParts';
import Slot from './com/CItem';

const pet = tappable(
  <node name="pet" size={[112, 122]}>
    {place(head, { name: 'head', scale: 0.8 })}
  </node>,
);

const trap = tappable(
  <node name="trap" size={[112, 122]}>
    {place(head, { name: 'head', scale: 0.8 })}
    <Clock name="wait" color={COLOR.gold} fontSize={20} y={-44} />
  </node>,
);

export default view(CrsZoo, (self) => (
  <node name="CrsZoo">
    <Ownership ref={self.beast} />
    <Edge side="top">
      <Row name="events" y={342} gap={10}>
        {[0, 1].map((at) => (
          <Plate name={`event${at}`} solid size={[250, 62]}>
            <Text ref={self.captions[at]} role="light" fontSize={19} y={13} />
            <Countdown ref={self.clocks[at]} role="count" timeFm="H:i:s" color={COLOR.gold} fontSize={21} y={-13} />
          </Plate>
        ))}
      </Row>
      <node name="guide" node={self.guide} y={272} active={false}>
        <sprite ref={self.guideText} />
      </node>
    </Edge>
    <Edge side="topLeft">
      <Plate name="seizables" node={self.leftPanel} solid size={[130, 420]} x={-288} y={86}>
        <Text role="title" fontSize={23} text="珍宠" x={-16} y={186} />
        <FoldButton name="foldLeft" x={42} y={186} onTap={self.flipLeft} />
        <VirtualList
          ref={self.leftList}
          render={self.renderSeizable}
          item={pet}
          size={[120, 360]}
          y={-22}
          gap={2}
          inset={4}
          ground={<Card deep />}
        />
      </Plate>
      <UnfoldButton node={self.leftOpen} x={-330} y={206} title={{ text: '珍宠' }} onTap={self.flipLeft} />
    </Edge>
    <Edge side="topRight">
      <Plate name="traps" node={self.rightPanel} solid size={[130, 420]} x={288} y={86}>
        <Text role="title" fontSize={23} text="陷阱" x={-16} y={186} />
        <FoldButton name="foldRight" scaleX={-1} x={42} y={186} onTap={self.flipRight} />
        <VirtualList
          ref={self.rightList}
          render={self.renderTrap}
          item={trap}
          size={[120, 360]}
          y={-22}
          gap={2}
          inset={4}
          ground={<Card deep />}
        />
      </Plate>
      <UnfoldButton node={self.rightOpen} x={330} y={206} title={{ text: '陷阱' }} onTap={self.flipRight} />
    </Edge>
    <Edge side="top">
      <Plate name="ranks" node={self.ranks} size={[330, 150]} y={212} active={false}>
        <Column gap={2}>
          {['个人榜首', '', '仙宗榜首', ''].map((title, at) => (
            <Row gap={6} height={26}>
              <Text role="light" color={COLOR.gold} fontSize={18} text={title} active={title !== ''} />
              <Text ref={self.rankLines[at]} role="light" fontSize={18} size={[title ? 210 : 300, 24]} />
            </Row>
          ))}
          <Text ref={self.prizeTimes} role="light" color={COLOR.gold} fontSize={18} />
        </Column>
      </Plate>
      <Plate name="ownPet" node={self.ownPet} solid size={[210, 110]} y={-80} active={false}>
        {place(head, { name: 'held', scale: 0.7, x: -56, y: -4, with: [use(PetHed, { ref: self.ownHead })] })}
        <Text role="light" text="持有珍宠" fontSize={19} x={44} y={20} />
        <Clock ref={self.ownClock} color={COLOR.gold} x={44} y={-14} />
      </Plate>
    </Edge>
    <Edge side="bottom">
      <CoolDown self={self} y={-176} />
      <Plate name="slots" solid size={[492, 136]} y={-288}>
        <Scroll horizontal content={self.traps} size={[472, 128]} gap={6} padding={3}>
          {place(Slot, { active: false })}
        </Scroll>
      </Plate>
    </Edge>
    <Edge side="bottomRight">
      <Column x={308} y={-236} gap={8}>
        <Medallion name="btnRank" node={self.btnRank} icon="rank" text="排行" onTap={self.showRanking} />
      </Column>
    </Edge>
    <Edge side="bottomLeft">
      <Column x={-308} y={-236} gap={8}>
        <Medallion name="btnSeizingHelp" icon="task" text="珍宠规则" onTap={self.showSeizingRules} />
        <Medallion name="btnBeastHelp" icon="task" text="珍兽规则" onTap={self.showBeastRules} />
      </Column>
      <Row anchor={[0, 0.5]} x={-352} y={CONTROLS_Y} gap={6}>
        <AutoCatch self={self} text="自动诱捕" onTap={self.tapAutoTrap}>
          <node name="light" />
        </AutoCatch>
        <Medallion name="btnTraps" icon="chat" text="诱捕记录" onTap={self.showTrapRecords} />
        <Medallion name="btnSeizures" node={self.btnSeizures} icon="arena" text="争夺记录" onTap={self.showSeizures} />
        <Cure />
      </Row>
    </Edge>
    <Controls ref={self.controls} without={['inspire', 'cure', 'enemies']} />
  </node>
));
