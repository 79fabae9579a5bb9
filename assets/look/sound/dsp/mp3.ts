/*
 * Encodes one or two channels as a constant bit rate MP3 with an information frame in front. The
 * encoder takes the sound in chunks and must be finalized before the frames are counted. The first
 * frame is therefore built last, as it holds the frame count, the total size and the padding.
 */
import { createMp3Encoder } from 'wasm-media-encoders';
import { SAMPLE_RATE, type Signal } from './signal';

/** In kbit/s, by their number in a frame's header. */
const BIT_RATES = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];
const FRAME_SAMPLES = 1152;
const ENCODER_DELAY = 576;
/** At a constant bit rate the encoder turns its input down by this factor. */
const ENCODER_GAIN = 0.95;
const CHUNK = 1 << 16;

/**
 * At 44100 Hz, 80 kbit/s gives 261 bytes and 64 kbit/s gives 208, without the extra byte of a
 * padded frame.
 */
const frameBytes = (bitRate: number) => Math.floor((144000 * bitRate) / SAMPLE_RATE);

export async function encodeMp3(channels: readonly Signal[], bitrate: 64 | 80): Promise<Buffer> {
  const encoder = await createMp3Encoder();
  const mono = channels.length === 1;
  encoder.configure({ sampleRate: SAMPLE_RATE, outputSampleRate: SAMPLE_RATE, channels: mono ? 1 : 2, bitrate });
  const chunks = [];
  for (let start = 0; start < channels[0].length; start += CHUNK) {
    // Mapping a subarray makes a new array, so the caller's channels keep their level.
    const input = channels.map((channel) =>
      channel.subarray(start, start + CHUNK).map((sample) => sample / ENCODER_GAIN),
    );
    chunks.push(Buffer.from(encoder.encode(input)));
  }
  const frames = Buffer.concat([...chunks, encoder.finalize()]);
  return Buffer.concat([infoFrame(frames, channels[0].length, mono), frames]);
}

/**
 * Hops from header to header: the third byte holds the bit rate's number in its upper half, and
 * its padding bit adds one byte.
 */
function countFrames(frames: Buffer): number {
  let count = 0;
  for (let at = 0; at + 4 <= frames.length; count++)
    at += frameBytes(BIT_RATES[frames[at + 2] >> 4]) + ((frames[at + 2] >> 1) & 1);
  return count;
}

/** A silent first frame that tells decoders how much padding to cut, so that an effect starts at once. */
function infoFrame(frames: Buffer, samples: number, mono: boolean): Buffer {
  const bitRate = 64;
  const frame = Buffer.alloc(frameBytes(bitRate));
  const [count, bytes] = [countFrames(frames), frame.length + frames.length];
  // For 44100 samples in 40 frames, 46080 - 44100 - 576 leaves 1404 to cut from the end.
  const padding = Math.max(0, count * FRAME_SAMPLES - samples - ENCODER_DELAY);
  frames.copy(frame, 0, 0, 4);
  // Keeps the sample rate bits of the copied header, but sets this frame's own bit rate and clears
  // the padding bit to match its length.
  frame[2] = (BIT_RATES.indexOf(bitRate) << 4) | (frames[2] & 0x0c);

  // The tag follows the 4 header bytes and the side information, 17 bytes for mono and 32 for
  // stereo.
  const tag = mono ? 21 : 36;
  const hasAllFields = 0xf;
  frame.write('Info', tag);
  frame.writeUInt32BE(hasAllFields, tag + 4);
  frame.writeUInt32BE(count, tag + 8);
  frame.writeUInt32BE(bytes, tag + 12);
  for (let percent = 0; percent < 100; percent++) frame[tag + 16 + percent] = (percent * 256) / 100;
  frame.write('LAME3.100\x01', tag + 120);
  // Delay and padding share 24 bits, 12 each: 576 and 1404 become 0x24057c.
  frame.writeUIntBE((ENCODER_DELAY << 12) | padding, tag + 141, 3);
  frame.writeUInt32BE(bytes, tag + 148);
  // The checksum covers all bytes before it, so it has to be written last.
  frame.writeUInt16BE(crc16(frame.subarray(0, tag + 154)), tag + 154);
  return frame;
}

function crc16(bytes: Buffer): number {
  let crc = 0;
  for (const byte of bytes) {
    crc ^= byte;
    for (let bit = 0; bit < 8; bit++) crc = crc & 1 ? (crc >> 1) ^ 0xa001 : crc >> 1;
  }
  return crc;
}
