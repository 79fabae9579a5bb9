/*
 * Lays out the entry page of the race: a picture with the times of sign-up and race, buttons for
 * rules and ranking, the rewards for taking part, and a button to go there. Both times read as not
 * yet announced until the component writes them.
 */
import { BigPage, Btn, Card, Picture, Plate, Text, view } from '#kit';
import { ItemRow } from '#prefab/com/bag/BgItem';
import { Medallion } from '#prefab/m/main/parts';
import { YjfxMn } from '#s/m/sect/yjfx/v/YjfxMn';

/**
 * The two medallions are 110 apart in both measures, 276 - 166 in y and 130 - 20 in pin, so change
 * the two together. The second cloud comes after the sword and covers it where they meet, and the
 * plate with the times comes later still.
 */
export default view(YjfxMn, (self) => (
  <BigPage name="YjfxMn" grows="picture">
    <Picture src="i/m/sect/yjfx/sky" size={[652, 690]}>
      <sprite name="cloud" src="i/m/sect/cloud" scale={0.9} x={-120} y={-170} />
      <sprite name="peak" src="i/m/sect/house_hall" x={-170} y={190} />
      <sprite name="sword" src="i/m/sect/yjfx/sword" scale={1.25} angle={12} x={-10} y={-70} />
      <sprite name="cloud2" src="i/m/sect/cloud" x={120} y={-200} scale={0.9} />
      <Plate solid size={[480, 92]} y={-276} pin={{ bottom: 18 }}>
        <Text role="light" text="报名" align="left" x={-210} y={20} />
        <Text ref={self.signUpTime} name="signUpTime" role="count" text="尚未公布" align="left" x={-140} y={20} />
        <Text role="light" text="比赛" align="left" x={-210} y={-20} />
        <Text ref={self.raceTime} name="raceTime" role="count" text="尚未公布" align="left" x={-140} y={-20} />
      </Plate>
      <Medallion name="rules" icon="search" text="玩法" x={270} y={276} pin={{ top: 20 }} onTap={self.showRules} />
      <Medallion name="ranking" icon="rank" text="排名" x={270} y={166} pin={{ top: 130 }} onTap={self.showRanking} />
    </Picture>
    <Card size={[652, 190]}>
      <Text role="heading" text="参赛可得" y={66} />
      <ItemRow node={self.rewards} side={94} gap={20} y={-18} />
    </Card>
    <Btn name="go" form="l" text="前往" onTap={self.go} />
  </BigPage>
));
