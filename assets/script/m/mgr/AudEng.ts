import { audio } from '#engine';
import { CommSwitch } from '#m/cfg/ComCfg';
import { Config } from '#m/cfg/Config';
import { Priority, ResMgr } from '#m/mgr/ResMgr';
import { AudioBGUri, bgMusicBackup, effSound, type MusicRow } from '#m/mgr/sounds';
import { E } from '#m/net/E';
import { EId } from '#m/net/EId';
import { isWeChatGame } from '#m/sdk/host';
import { lasting } from '#m/uts/single';
import { storage } from '#m/uts/storage';
import { TaskQueue } from '#m/uts/TaskQueue';
import { Tool } from '#m/uts/Tool';

export { AudioBGUri, AudioEffectUri } from '#m/mgr/sounds';

/** -1 not yet known, 0 off, 1 on. */
type Switch = -1 | 0 | 1;

const MUSIC_VOL = 0.03;
const EFFECT_VOL = 1;
const FULL_VOLUME = 100;
const QUIETEST_MUSIC = 0.01;
/** The settings store "muted" as this volume, and the mini-game's player would still be heard at it. */
const MUTED = 0.001;
const THROTTLE_MS = 500;
const RECENT_SECONDS = 5;
const RANDOM_MUSIC = [AudioBGUri.bg2, AudioBGUri.bg3, AudioBGUri.bg4, AudioBGUri.bg5];

/** The game's sound: music by index and effects by id, under the player's switches and volumes. */
export class AudEng {
  static get I(): AudEng {
    return lasting(AudEng);
  }

  isSoundOpen: Switch = -1;
  isEffectOpen: Switch = -1;
  /** While set, neither music nor effects start. */
  isCloseEffect = false;
  /** The music asked for last, heard or not. */
  curBgIndex = 0;
  /** 0 to 100. */
  roleMusicVol = 0;
  roleEffectVol = 0;
  /** Audio ids of the effects of the last seconds. */
  readonly playingEffectList = new Set<number>();
  /** Effect ids that are being throttled. */
  readonly darg = new Set<number>();

  /** The music asked for last could not be heard, so it starts with the next volume that lets it. */
  private isHeldBack = false;
  /** Rises with every wish, so that a slow download cannot overrule a later one. */
  private musicWish = 0;
  private closings = 0;

  init(): void {
    E.I.addE(EId.On_BGMusic_Change, this.onBGVolChange, this);
    E.I.addE(EId.On_EffectMusic_Change, this.onEffVolChange, this);
  }

  setSwitch(clientSwitch: number): void {
    this.isSoundOpen = Tool.I.getStatus4Binary(CommSwitch.Sound, clientSwitch) ? 1 : 0;
    this.isEffectOpen = Tool.I.getStatus4Binary(CommSwitch.EffectSound, clientSwitch) ? 1 : 0;
  }

  /** Each wish begins its music anew. Without `loop`, random tracks follow one another. */
  playBgMusic(index: number, loop = true): false | undefined {
    this.curBgIndex = index;
    this.isHeldBack = !this.mayPlayMusic();
    if (this.isHeldBack) return;
    if (this.isSoundOpen === -1) this.isSoundOpen = index === AudioBGUri.CreateRoleBG ? storedSwitch('bg') : 1;
    audio.musicVolume = this.getBGVol();
    const wish = ++this.musicWish;
    const path = this.getBgMusicPath(index);
    audio.stopMusic();
    if (!path) return false;

    const request = ResMgr.I.getSound(path, (clip) => {
      if (wish !== this.musicWish || this.isCloseEffect) return;
      const id = audio.playMusic(clip, loop || isWeChatGame());
      // Music that was switched off meanwhile runs silently, ready for the switch to be turned back.
      audio.musicVolume = this.getBGVol();
      audio.setFinishCallback(id, () => this.randMusic());
    });
    // As large as all that is seen.
    request.priority = Priority.effect;
  }

  /** False for an id that is no sound. `loudness` is a share of the clip's own. */
  playEffectMusic(id: number, throttle = false, loudness = 1): false | undefined {
    if (this.isCloseEffect) return;
    if (this.isEffectOpen === -1) this.isEffectOpen = storedSwitch('eff');
    const row = effSound[id];
    if (!row) return false;
    if (this.isEffectOpen !== 1) return;
    if (throttle) {
      if (this.darg.has(id)) return;
      this.darg.add(id);
      TaskQueue.I.setTimeout(() => this.darg.delete(id), THROTTLE_MS);
    }

    const closings = this.closings;
    ResMgr.I.getSound(row.path, (clip) => {
      if (closings !== this.closings) return;
      this.recordAudioId(
        audio.playEffect(clip, false, volumeOf((row.vol || EFFECT_VOL) * loudness, this.roleEffectVol)),
      );
    });
  }

  randMusic(): void {
    this.playBgMusic(RANDOM_MUSIC[Math.floor(Math.random() * RANDOM_MUSIC.length)], false);
  }

  getBgMusic(index: number): MusicRow {
    return Config.I.Cfg_MapBgm_Data[index] ?? bgMusicBackup[index] ?? bgMusicBackup[0];
  }

  getBgMusicPath(index: number): string | undefined {
    const { Name } = this.getBgMusic(index);
    return Name ? `a/bgMusic/${Name}` : undefined;
  }

  getBGVol(): number {
    return this.isSoundOpen === 1 ? this.trackVolume() : 0;
  }

  /** Silences the music or brings it back, whatever the player's switch says. */
  turnBgMusic(on: boolean): void {
    audio.musicVolume = on ? this.trackVolume() : 0;
  }

  onBGVolChange(volume: number): void {
    this.roleMusicVol = FULL_VOLUME * volume;
    audio.musicVolume = this.getBGVol();
    if (this.isHeldBack) this.playBgMusic(this.curBgIndex);
  }

  onEffVolChange(volume: number): void {
    this.roleEffectVol = FULL_VOLUME * volume;
  }

  recordAudioId(audioId: number): void {
    this.playingEffectList.add(audioId);
    TaskQueue.I.addTask(() => this.playingEffectList.delete(audioId), RECENT_SECONDS);
  }

  killPlayingSound(): void {
    for (const audioId of this.playingEffectList) audio.stop(audioId);
  }

  /** Also calls off the sounds that are still being downloaded. */
  closeAllMusic(): void {
    this.musicWish++;
    this.closings++;
    this.isHeldBack = false;
    audio.stopAll();
    this.uncacheAllMusic();
  }

  uncacheAllMusic(): void {
    audio.uncacheAll();
    ResMgr.I.sweep.releaseSounds();
  }

  private mayPlayMusic(): boolean {
    return this.isSoundOpen !== 0 && this.roleMusicVol >= QUIETEST_MUSIC && !this.isCloseEffect;
  }

  private trackVolume(): number {
    return volumeOf(Number(this.getBgMusic(this.curBgIndex).Vol) || MUSIC_VOL, this.roleMusicVol);
  }
}

function volumeOf(factor: number, playerVolume: number): number {
  const volume = (factor * playerVolume) / FULL_VOLUME;
  return volume <= MUTED && isWeChatGame() ? 0 : volume;
}

/** What the player chose last time, for the screens before the role's own switches arrive. */
function storedSwitch(name: 'bg' | 'eff'): Switch {
  return storage.getJson<Record<string, unknown>>('loginMusicState')?.[name] === false ? 0 : 1;
}
