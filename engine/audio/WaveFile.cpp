/*
 * Packs 16-bit samples into four bits each and reads them back. encode() writes a header of fixed
 * size and then blocks, in which a Follower tracks the sound just as a decoder will; decode()
 * leaves the unpacking to SDL and cuts off the filling of the last block. The true number of
 * samples stands in the header, where decode() and sizeOf() find it at a fixed place.
 */
#include "engine/audio/WaveFile.h"

#include <SDL_audio.h>

#include <algorithm>
#include <array>
#include <cstring>
#include <fstream>
#include <memory>
#include <stdexcept>

namespace {

constexpr int kKind = 0x11, kBits = 4;
constexpr std::size_t kBlockSize = 1024;  // bytes; each block begins anew, with a whole sample
// Four bytes of block header leave 1020 bytes with two samples each; with the whole sample in the
// header that makes 2041.
constexpr std::size_t kSamplesOfBlock = (kBlockSize - 4) * 2 + 1;
// These follow from the order and sizes in appendHeader() and must change with it: 12 bytes for
// RIFF, 28 for the format, then 8 before the number of samples.
constexpr std::size_t kSizeAt = 48, kDataAt = 60;  // in the file

// Decoders use this same table, so a changed number would make them drift away from the encoder.
constexpr int kSteps[] = {
    7,    8,     9,     10,    11,    12,    13,    14,    16,    17,    19,    21,    23,    25,   28,
    31,   34,    37,    41,    45,    50,    55,    60,    66,    73,    80,    88,    97,    107,  118,
    130,  143,   157,   173,   190,   209,   230,   253,   279,   307,   337,   371,   408,   449,  494,
    544,  598,   658,   724,   796,   876,   963,   1060,  1166,  1282,  1411,  1552,  1707,  1878, 2066,
    2272, 2499,  2749,  3024,  3327,  3660,  4026,  4428,  4871,  5358,  5894,  6484,  7132,  7845, 8630,
    9493, 10442, 11487, 12635, 13899, 15289, 16818, 18500, 20350, 22385, 24623, 27086, 29794, 32767};
constexpr int kLastStep = int(std::size(kSteps)) - 1;

// Follows the sound in steps whose size adapts to how fast it changes.
class Follower {
 public:
  explicit Follower(int first, int step) : m_value(first), m_step(step) {}
  int step() const { return m_step; }

  // Returns the code for one sample and moves m_value to what a decoder will have, so errors are
  // made up for by later codes instead of adding up. From 0 with step 7, sample 10 gives bits 4
  // and 2: moved is 0 + 7 + 3 = 10, and the step index rises by 6.
  unsigned towards(int sample) {
    int away = sample - m_value, step = kSteps[m_step];
    unsigned code = away < 0 ? 8 : 0;
    int left = std::abs(away), moved = step >> 3;
    for (unsigned bit : {4u, 2u, 1u}) {
      if (left >= step) code |= bit, left -= step, moved += step;
      step >>= 1;
    }
    m_value = std::clamp(m_value + (code & 8 ? -moved : moved), -32768, 32767);
    // Small codes shrink the step and large ones widen it; the sign bit plays no part.
    constexpr int kChanges[] = {-1, -1, -1, -1, 2, 4, 6, 8};
    m_step = std::clamp(m_step + kChanges[code & 7], 0, kLastStep);
    return code;
  }

 private:
  int m_value, m_step;
};

// The type of the value decides how many bytes are written, so callers must convert to the exact
// width first.
template <class Number>
void append(std::string& file, Number value) {
  file.append(reinterpret_cast<const char*>(&value), sizeof value);
}

void appendHeader(std::string& file, std::size_t samples, std::size_t blocks, int rate) {
  auto number = [&](std::size_t value) { append(file, std::uint32_t(value)); };
  auto small = [&](std::size_t value) { append(file, std::uint16_t(value)); };
  // The size in a RIFF header leaves out the first 8 bytes, the tag and the size itself.
  file += "RIFF", number(kDataAt - 8 + blocks * kBlockSize), file += "WAVE";
  file += "fmt ", number(20), small(kKind), small(1), number(rate);
  number(std::size_t(rate) * kBlockSize / kSamplesOfBlock), small(kBlockSize), small(kBits), small(2),
      small(kSamplesOfBlock);
  file += "fact", number(4), number(samples);
  file += "data", number(blocks * kBlockSize);
}

}  // namespace

std::string WaveFile::encode(const std::vector<std::int16_t>& samples, int rate) {
  // Rounded up: 2042 samples need two blocks, and none need no block.
  std::size_t blocks = (samples.size() + kSamplesOfBlock - 1) / kSamplesOfBlock;
  std::string file;
  appendHeader(file, samples.size(), blocks, rate);
  // Fills up the last block with silence, as each block must have its full size.
  auto at = [&](std::size_t place) { return place < samples.size() ? samples[place] : std::int16_t(0); };
  // Carried from block to block, so that a new block starts with a step that already suits the
  // sound.
  int step = 0;
  for (std::size_t first = 0; first < samples.size(); first += kSamplesOfBlock) {
    Follower follower(at(first), step);
    append(file, at(first)), append(file, std::uint8_t(step)), append(file, std::uint8_t(0));
    for (std::size_t i = first + 1; i < first + kSamplesOfBlock; i += 2) {
      // The follower has to see the samples in order; the earlier one goes into the low four bits.
      unsigned low = follower.towards(at(i)), high = follower.towards(at(i + 1));
      file += char(low | high << 4);
    }
    step = follower.step();
  }
  return file;
}

std::vector<std::int16_t> WaveFile::decode(std::string_view file) {
  SDL_AudioSpec kind;
  Uint8* bytes = nullptr;
  Uint32 length = 0;
  if (!SDL_LoadWAV_RW(SDL_RWFromConstMem(file.data(), int(file.size())), 1, &kind, &bytes, &length))
    throw std::runtime_error(SDL_GetError());
  // Frees SDL's buffer on the throw below as well.
  std::unique_ptr<Uint8, void (*)(Uint8*)> owner(bytes, SDL_FreeWAV);
  if (kind.format != AUDIO_S16SYS || kind.channels != 1)
    throw std::runtime_error("not a sound of one channel");
  std::uint32_t size = 0;  // without what fills up the last block
  file.copy(reinterpret_cast<char*>(&size), sizeof size, kSizeAt);
  // Of 2042 samples SDL returns 4082, and the last 2040 are dropped. The minimum keeps the copy
  // within SDL's buffer if the header claims more.
  std::vector<std::int16_t> samples(std::min<std::size_t>(size, length / sizeof(std::int16_t)));
  std::memcpy(samples.data(), bytes, samples.size() * sizeof(std::int16_t));
  return samples;
}

std::size_t WaveFile::sizeOf(const std::filesystem::path& file) {
  std::ifstream stream(file, std::ios::binary);
  // Stays 0 when the file cannot be opened.
  std::uint32_t size = 0;
  stream.seekg(kSizeAt).read(reinterpret_cast<char*>(&size), sizeof size);
  return size;
}
