import { escapeRichText, type Node, RichText } from '#engine';
import { Config } from '#m/cfg/Config';
import type { List } from '#m/cmp/List';
import { EId } from '#m/net/EId';
import { WinSm } from '#m/ui/WinSm';
import { getColor } from '#m/uts/colors';
import { WorldStrFormat } from '#m/uts/texts';
import { tinted } from '#m/uts/tints';
import type { ParkCatchRecord } from '#types/proto';
import { SectM } from '../../../SectM';
import { SectN } from '../../../SectN';

const COMBINED = 2;

const plain = (text: string) => tinted(text, '#8d4a2c');
const person = (world: string, nick: string) => tinted(escapeRichText(WorldStrFormat(world) + nick), '#0295e9');

function petText(species: number, rarity: number, quality: number): string {
  const { Name = '' } = Config.I.GetPetInfoById(species) ?? {};
  return `<img src='rarity-${rarity}'/>${tinted(Name, getColor(quality, true))}`;
}

function seizureText({ World, Nick, PetId, TagUserId, TagWorld, TagNick }: ParkCatchRecord): string {
  const row = SectM.I.pasture.getCrsZDPetById(PetId);
  const from = TagUserId ? person(TagWorld, TagNick) + plain('的') : '';
  const pet = row ? petText(row.PetId, row.Rarity, row.Quality) : '';
  return person(World, Nick) + plain('实力惊人,于千军万马之中，夺得了') + from + pet;
}

function catchText({ World, Nick, PetId, Rarity, Quality, Module }: ParkCatchRecord): string {
  const pet = petText(PetId, Rarity, Quality);
  return Module === COMBINED
    ? person(World, Nick) + plain('合成了') + pet + plain('。战力一飞冲天，超越了一大票仙友!')
    : person(World, Nick) + plain('鸿运齐天，在灵兽园中抓到了') + pet + plain('。美煞众仙友！');
}

function trapText({ World, Nick, PetId }: ParkCatchRecord): string {
  const row = SectM.I.pasture.getCrsPetById(PetId);
  return person(World, Nick) + plain('通过诱捕，获得了') + (row ? petText(row.PetId, row.Rarity, row.Quality) : '');
}

export const recordWindow = (title: string) => ({
  prefabName: 'p/m/sect/zoo/GodPTp',
  size: { width: 650, height: 900 },
  title,
});

/** Notable catches: the own park's, the pasture's traps, or what was seized there. */
export class GodPTp extends WinSm {
  list!: List;
  nothing!: Node;
  /** Not 0: the seizures. */
  curIdx = 0;
  data: ParkCatchRecord[] = [];

  override onShow([mode]: [mode?: number]): void {
    if (mode) this.curIdx = mode;
    this.addEach([EId.On_S2CBstPetRec, EId.On_CrsCatchRecord, EId.On_Crs_SeizeRecord], this.draw);
    if (this.curIdx) SectN.I.CSSeizeRecord();
    else if (SectM.I.park.isOwn) SectN.I.C2SBstPetRec();
    else SectN.I.CSCatchRecord();
  }

  renderRow(item: Node, index: number): void {
    const own = SectM.I.park.isOwn ? catchText : trapText;
    item.need('RichDetail', RichText).string = (this.curIdx ? seizureText : own)(this.data[index]);
  }

  private draw(): void {
    const { park, pasture } = SectM.I;
    const own = park.isOwn ? park.BstPetRec : pasture.CrsCatchRecord;
    this.data = (this.curIdx ? pasture.SeizeRecord : own).toReversed();
    this.list.numItems = this.data.length;
    this.nothing.active = !this.data.length;
  }
}
