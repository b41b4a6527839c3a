/**
 * Computes SHA-256 with plain 32-bit arithmetic. The text becomes UTF-8 bytes, is padded to whole
 * blocks, and `compress` folds one block after another into a state of eight words, each call
 * starting from the result of the last. Bitwise operators yield signed numbers, so words may be
 * negative until they are printed.
 */
type State = readonly [number, number, number, number, number, number, number, number];

const initialState: State = [
  0x6a09e667, 0xbb67ae85, 0x3c6ef372, 0xa54ff53a, 0x510e527f, 0x9b05688c, 0x1f83d9ab, 0x5be0cd19,
];

const constants = [
  0x428a2f98, 0x71374491, 0xb5c0fbcf, 0xe9b5dba5, 0x3956c25b, 0x59f111f1, 0x923f82a4, 0xab1c5ed5, 0xd807aa98,
  0x12835b01, 0x243185be, 0x550c7dc3, 0x72be5d74, 0x80deb1fe, 0x9bdc06a7, 0xc19bf174, 0xe49b69c1, 0xefbe4786,
  0x0fc19dc6, 0x240ca1cc, 0x2de92c6f, 0x4a7484aa, 0x5cb0a9dc, 0x76f988da, 0x983e5152, 0xa831c66d, 0xb00327c8,
  0xbf597fc7, 0xc6e00bf3, 0xd5a79147, 0x06ca6351, 0x14292967, 0x27b70a85, 0x2e1b2138, 0x4d2c6dfc, 0x53380d13,
  0x650a7354, 0x766a0abb, 0x81c2c92e, 0x92722c85, 0xa2bfe8a1, 0xa81a664b, 0xc24b8b70, 0xc76c51a3, 0xd192e819,
  0xd6990624, 0xf40e3585, 0x106aa070, 0x19a4c116, 0x1e376c08, 0x2748774c, 0x34b0bcb5, 0x391c0cb3, 0x4ed8aa4a,
  0x5b9cca4f, 0x682e6ff3, 0x748f82ee, 0x78a5636f, 0x84c87814, 0x8cc70208, 0x90befffa, 0xa4506ceb, 0xbef9a3f7,
  0xc67178f2,
];

/** In bytes. */
const BLOCK = 64;

/**
 * The SHA-256 digest in hexadecimal digits.
 * The platforms' own one is missing on phones, and in browsers on pages that came without encryption.
 */
export function sha256(text: string): string {
  const data = padded(utf8(text));
  let state = initialState;
  for (let start = 0; start < data.byteLength; start += BLOCK) state = compress(state, data, start);
  // `>>> 0` makes a negative word unsigned, so -1 prints as ffffffff; the padding keeps leading
  // zeros, for 64 digits in all.
  return state.map((word) => (word >>> 0).toString(16).padStart(8, '0')).join('');
}

/**
 * Gives a string with one character per byte: "é" is escaped as %C3%A9 and becomes the codes 195
 * and 169. Half of a surrogate pair makes `encodeURIComponent` throw.
 */
const utf8 = (text: string): string =>
  encodeURIComponent(text).replace(/%(..)/g, (_, code) => String.fromCharCode(Number.parseInt(code, 16)));

/** The bytes, a single set bit, and at the end of the last block the length in bits. */
function padded(bytes: string): DataView {
  // Nine bytes are for the marker and the 8-byte length: 55 bytes of text still fit one block, 56
  // need two.
  const blocks = Math.ceil((bytes.length + 9) / BLOCK);
  const data = new DataView(new ArrayBuffer(blocks * BLOCK));
  for (let index = 0; index < bytes.length; index++) data.setUint8(index, bytes.charCodeAt(index));
  data.setUint8(bytes.length, 0x80);
  // Fills only the lower half of the length field; the upper half stays zero, which is right for
  // texts under 2^29 bytes.
  data.setUint32(data.byteLength - 4, bytes.length * 8);
  return data;
}

function compress(state: State, data: DataView, start: number): State {
  const words = new DataView(new ArrayBuffer(constants.length * 4));
  const word = (index: number) => words.getUint32(index * 4);
  // One round for each constant. The first 16 words come from the block, big-endian as `DataView`
  // reads by default; later ones are derived from words already stored.
  const mixed = constants.reduce<State>((current, constant, index) => {
    const value =
      index < 16
        ? data.getUint32(start + index * 4)
        : word(index - 16) + spread(word(index - 15)) + word(index - 7) + spreadLate(word(index - 2));
    // Storing cuts the sum to 32 bits, so `word` reads back a value in range.
    words.setUint32(index * 4, value);
    return step(current, constant + word(index));
  }, state);
  // The state from before the rounds is added word by word, modulo 2^32.
  return state.map((value, index) => (value + (mixed[index] ?? 0)) | 0) as unknown as State;
}

function step([a, b, c, d, e, f, g, h]: State, input: number): State {
  // These sums can exceed 32 bits but stay exact as numbers until `| 0` cuts them.
  const first = h + (turn(e, 6) ^ turn(e, 11) ^ turn(e, 25)) + ((e & f) ^ (~e & g)) + input;
  const second = (turn(a, 2) ^ turn(a, 13) ^ turn(a, 22)) + ((a & b) ^ (a & c) ^ (b & c));
  return [(first + second) | 0, a, b, c, (d + first) | 0, e, f, g];
}

/**
 * Rotates right: bits pushed out at the low end return at the top, so `turn(1, 2)` is 2^30. The
 * plain shifts in the next two functions lose them.
 */
const turn = (value: number, bits: number) => (value >>> bits) | (value << (32 - bits));
const spread = (value: number) => turn(value, 7) ^ turn(value, 18) ^ (value >>> 3);
const spreadLate = (value: number) => turn(value, 17) ^ turn(value, 19) ^ (value >>> 10);
