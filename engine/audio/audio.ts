import type { AudioClip } from './AudioClip';

const NO_SOUND = -1;
/** Seconds over which a volume changes or a sound ends; a step would be heard as a click. */
const FADE = 0.03;
/** The same for music that is cut off in its middle. */
const MUSIC_FADE = 0.12;
/** Browsers disagree on which of these counts as the player's consent to sound. */
const GESTURES = ['pointerdown', 'pointerup', 'touchend', 'keydown'];
/** By then the clock of a context that plays has moved. */
const STUCK_AFTER_MS = 1000;

interface Voice {
  id: number;
  clip: AudioClip;
  loop: boolean;
  volume: number;
  onFinish?: () => void;
  source?: AudioBufferSourceNode;
  gain?: GainNode;
}

/** Plays one piece of music and any number of effects. Silent until the first tap, as browsers demand. */
export class AudioPlayer {
  private context: AudioContext | undefined;
  private readonly voices = new Map<number, Voice>();
  private effectBuffers = new WeakMap<AudioClip, Promise<AudioBuffer>>();
  private music: Voice | undefined;
  private loudness = 1;
  private nextId = 0;
  /** What the context's clock said at a gesture, and when that was. */
  private clockSeen = { seconds: 0, at: 0 };

  constructor(private readonly createContext = () => new AudioContext()) {}

  /** Absent until the player's first gesture. */
  get audioContext(): AudioContext | undefined {
    return this.context;
  }

  get musicVolume(): number {
    return this.loudness;
  }

  set musicVolume(volume: number) {
    this.loudness = clampVolume(volume);
    if (!this.music) return;
    this.music.volume = this.loudness;
    this.music.gain?.gain.setTargetAtTime(this.loudness, this.context!.currentTime, FADE);
  }

  /** -1 when no music plays. */
  get musicId(): number {
    return this.music?.id ?? NO_SOUND;
  }

  get isMusicPlaying(): boolean {
    return this.music !== undefined;
  }

  /** Unlocks sound at the player's first gesture and keeps a hidden page silent. */
  attach(page: Document): void {
    for (const gesture of GESTURES) page.addEventListener(gesture, () => this.unlock(), { capture: true });
    page.addEventListener('visibilitychange', () => {
      (page.hidden ? this.context?.suspend() : this.context?.resume())?.catch(warn);
    });
  }

  /** Call inside a gesture. Music that was asked for earlier starts now. */
  unlock(): void {
    this.leaveStuckContext();
    if (!this.context) {
      this.context = this.createContext();
      if (this.music) void this.start(this.music);
    }
    if (this.context.state !== 'running') this.context.resume().catch(warn);
  }

  /** Replaces the music. A loop repeats the clip's loop stretch without a gap. */
  playMusic(clip: AudioClip, loop: boolean): number {
    this.stopMusic();
    this.music = this.addVoice(clip, loop, this.loudness);
    if (this.context) void this.start(this.music);
    return this.music.id;
  }

  /** An effect that cannot be heard now is dropped (-1): it would be out of place later. */
  playEffect(clip: AudioClip, loop = false, volume = 1): number {
    if (!this.context) return NO_SOUND;
    const voice = this.addVoice(clip, loop, clampVolume(volume));
    void this.start(voice);
    return voice.id;
  }

  /** Called when the sound has played to its end, not when it is stopped. */
  setFinishCallback(id: number, callback: () => void): void {
    const voice = this.voices.get(id);
    if (voice) voice.onFinish = callback;
  }

  stop(id: number, fade = FADE): void {
    const voice = this.voices.get(id);
    if (!voice) return;
    this.forget(voice);
    const now = this.context?.currentTime ?? 0;
    voice.gain?.gain.setTargetAtTime(0, now, fade);
    voice.source?.stop(now + fade * 5);
  }

  stopMusic(): void {
    this.stop(this.musicId, MUSIC_FADE);
  }

  stopAll(): void {
    for (const id of [...this.voices.keys()]) this.stop(id);
  }

  /** Drops every decoded effect. */
  uncacheAll(): void {
    this.effectBuffers = new WeakMap();
  }

  /** After a call an iPhone may leave a context silent for good, even while it says that it runs. A new one takes over. */
  private leaveStuckContext(): void {
    const { context, music, clockSeen } = this;
    const now = performance.now();
    if (!context || now - clockSeen.at < STUCK_AFTER_MS) return;
    this.clockSeen = { at: now, seconds: context.currentTime };
    if (clockSeen.seconds === 0 || clockSeen.seconds !== context.currentTime) return;
    this.stopAll();
    context.close().catch(warn);
    this.context = undefined;
    if (!music) return;
    const id = this.playMusic(music.clip, music.loop);
    if (music.onFinish) this.setFinishCallback(id, music.onFinish);
  }

  private addVoice(clip: AudioClip, loop: boolean, volume: number): Voice {
    const voice = { id: this.nextId++, clip, loop, volume };
    this.voices.set(voice.id, voice);
    return voice;
  }

  private forget(voice: Voice): void {
    this.voices.delete(voice.id);
    if (this.music === voice) this.music = undefined;
  }

  private async start(voice: Voice): Promise<void> {
    const context = this.context!;
    const buffer = await this.decode(context, voice).catch(warn);
    if (!this.voices.has(voice.id)) return;
    // A suspended context would save up effects and play them all at once when the page comes back.
    if (!buffer || (voice !== this.music && context.state !== 'running')) return this.forget(voice);

    const gain = context.createGain();
    gain.gain.value = voice.volume;
    gain.connect(context.destination);
    const source = context.createBufferSource();
    source.buffer = buffer;
    source.loop = voice.loop;
    if (voice.clip.meta.loop) [source.loopStart, source.loopEnd] = voice.clip.meta.loop;
    source.connect(gain);
    source.onended = () => {
      gain.disconnect();
      if (!this.voices.has(voice.id)) return;
      this.forget(voice);
      voice.onFinish?.();
    };
    source.start();
    voice.source = source;
    voice.gain = gain;
  }

  private decode(context: AudioContext, voice: Voice): Promise<AudioBuffer> {
    // Decoding takes the bytes away, hence the copy.
    const buffer = this.effectBuffers.get(voice.clip) ?? context.decodeAudioData(voice.clip.bytes.slice(0));
    if (voice !== this.music) this.effectBuffers.set(voice.clip, buffer);
    return buffer;
  }
}

function clampVolume(volume: number): number {
  return volume > 0 ? Math.min(volume, 1) : 0;
}

function warn(error: unknown): undefined {
  console.warn('sound:', error);
}

export const audio = new AudioPlayer();
