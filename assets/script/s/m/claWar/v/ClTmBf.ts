import { type Label, Node, type RichText, Sprite } from '#engine';
import { Config } from '#m/cfg/Config';
import { EId } from '#m/net/EId';
import { UIMgr } from '#m/ui/UIMgr';
import type { WinFS1 } from '#m/ui/WinFS1';
import { WinSm } from '#m/ui/WinSm';
import { setSprite, setState } from '#m/uts/sprites';
import { stringOutput } from '#m/uts/texts';
import { ClaM } from '../ClaM';
import { ClaN } from '../ClaN';

interface Seated {
  Members: readonly unknown[];
}

/** The buff of the own clan team, whose skills switch on as its people grow. */
export class ClTmBf extends WinSm<WinFS1> {
  static Show(info: Seated): void {
    UIMgr.I.showWinFSmall1<ClTmBf>({ prefabName: 'p/m/claWar/ClTmBf', title: '战队增益' }, info);
  }

  heading!: RichText;
  lines: Label[] = [];
  people!: Node;

  override onShow([info]: [Seated]): void {
    this.addE(EId.On_S2CGetFTHaloInfo, ({ PeopleNum }) => this.draw(info, PeopleNum));
    ClaN.I.FTHaloInfo();
  }

  private draw({ Members }: Seated, count: number): void {
    const most = ClaM.I.MaxMember;
    this.heading.string = `战队BUFF(${stringOutput(`${count}`, count >= most ? '#80ff7a' : '#fb3838')}/${most})`;
    for (const [index, line] of this.lines.entries()) {
      const row = Config.I.Cfg_FT_Halo[index];
      line.string = (row && Config.I.Cfg_Skill_Data[row.SkillId]?.SkillDesc) ?? '';
      line.node.color = row && count >= row.PeopleNum ? this.color_g : '#ab9495';
    }
    this.people.clearChildren();
    for (let seat = 0; seat < most; seat++) {
      const sprite = new Node(`seat${seat}`).addComponent(Sprite);
      this.people.addChild(sprite.node);
      setSprite(sprite, `i/m/claWar/zimg_zaixianrw${Members[seat] ? '01' : '02'}`);
      if (Members[seat] && count <= seat) setState(sprite, 1);
    }
  }
}
