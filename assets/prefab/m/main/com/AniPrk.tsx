import { BlockTouches } from '#engine';
import { Btn, Card, place, Rich, RoundBtn, Text, use, view } from '#kit';
import head from '#prefab/m/com/PetHed';
import { PetHed } from '#s/com/pet/v/PetHed';
import { AniPrk } from '#s/m/main/v/park/AniPrk';

export default view(AniPrk, (self) => (
  <Card name="AniPrk" size={[520, 160]} with={[use(BlockTouches)]}>
    {place(head, { x: -190, with: [use(PetHed, { ref: self.nde_pet })] })}
    <Rich ref={self.lbl_desc} align="left" width={350} x={-120} y={30} />
    <sprite name="rarity" node={self.rarity} x={-84} y={-44} />
    <Btn name="btn_link" form="s" text="我也要抓" width={140} x={100} y={-44} onTap={self.goToPark} />
    <Text ref={self.lbl_time} role="number" x={210} y={-44} />
    <RoundBtn name="btn_Cls" kind="close" scale={0.8} x={250} y={70} onTap={self.colse} />
  </Card>
));
