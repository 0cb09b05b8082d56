/*
 * Mixes the tones of a recipe into one buffer of samples. The constructor turns layers and their
 * notes into a flat list of tones and finds the end of the sound, so size() is known before
 * anything is rendered. render() then adds up the tones, lays the echoes over them and scales the
 * result last, since only then is the peak known. The recipe is held by reference and the tones
 * point into its layers, so it must outlive the synthesizer and stay unchanged.
 */
#include "engine/audio/Synthesizer.h"

#include <sstream>

#include "engine/audio/Sound.h"
#include "engine/base/Numbers.h"
#include "engine/math/Math.h"

namespace {

constexpr int kBlock = 32;               // pitch and filters change once in so many samples
constexpr float kShortestFade = 0.005f;  // seconds; a sound that ends at once would click
constexpr float kVibratoRate = 5.5f;     // Hz

using Glide = SoundLayer::Glide;

// The value at `t`, from 0 to 1. Equal times change it by equal factors, because the ear hears pitch that way.
float at(const Glide& glide, float t) {
  // Keeps the division and the power below defined when a glide holds 0 or less. The glide itself
  // must not be empty.
  constexpr float kLowest = 1;  // Hz
  // For {200, 800} and t = 0.5 the place is 0.5, and the result 200 * 4^0.5 = 400, not 500.
  float place = t * static_cast<float>(glide.size() - 1);
  std::size_t index = std::min(static_cast<std::size_t>(place), glide.size() - 1);
  float from = std::max(glide[index], kLowest);
  float to = std::max(glide[std::min(index + 1, glide.size() - 1)], kLowest);
  return from * std::pow(to / from, place - static_cast<float>(index));
}

// "C4", "F#5", "Bb3"
float pitchOfNote(const std::string& note) {
  // The position of a letter is its number of semitones above C: D is 2, F is 5, B is 11. The
  // blanks stand for the raised notes, so a blank as a note is refused below.
  static const std::string letters = "C D EF G A B";
  std::size_t semitone = note.empty() || note[0] == ' ' ? std::string::npos : letters.find(note[0]);
  std::size_t digits = note.find_first_of("0123456789");
  auto octave = parseInt(digits == std::string::npos ? "" : note.substr(digits));
  if (semitone == std::string::npos || !octave) throw std::runtime_error("\"" + note + "\" is no note");
  // Bb3 gives 11 - 12 - 9 = -10, the flat makes it -11, and the result is about 233 Hz.
  float steps = static_cast<float>(semitone) + static_cast<float>(*octave - 4) * 12 - 9;  // above A4
  if (note[1] == '#') ++steps;
  if (note[1] == 'b') --steps;
  return 440 * std::pow(2.0f, steps / 12);
}

// Rounds off the jump at the start of each period. A sharp jump cannot be stored in samples and would add false tones.
float jump(float phase, float step) {
  // At phase 0 this is -1, so a saw starts at -1 + 1 = 0, halfway up its jump. Only the samples
  // within one step of the seam are changed.
  if (phase < step) return -(1 - phase / step) * (1 - phase / step);
  if (phase > 1 - step) return (1 + (phase - 1) / step) * (1 + (phase - 1) / step);
  return 0;
}

class Oscillator {
 public:
  explicit Oscillator(SoundLayer::Wave wave) : m_wave(wave) {}

  float next(float pitch) {
    // With at most half a period for each sample, one subtraction is enough to bring the phase
    // back below 1.
    float step = std::min(pitch / Sound::kRate, 0.5f);
    float value = at(m_phase, step);
    m_phase += step;
    if (m_phase >= 1) m_phase -= 1;
    return value;
  }

 private:
  float at(float phase, float step) {
    switch (m_wave) {
      case SoundLayer::Wave::Sine:
        return std::sin(phase * 2 * kPi);
      case SoundLayer::Wave::Triangle:
        return 1 - 4 * std::abs(std::fmod(phase + 0.25f, 1.0f) - 0.5f);
      case SoundLayer::Wave::Square:
        return (phase < 0.5f ? 1.0f : -1.0f) + jump(phase, step) - jump(std::fmod(phase + 0.5f, 1.0f), step);
      case SoundLayer::Wave::Saw:
        return 2 * phase - 1 - jump(phase, step);
      case SoundLayer::Wave::Noise:
        break;
    }
    // Unsigned overflow wraps as intended. The low 8 bits are dropped because they repeat soonest
    // in such a generator. The fixed seed gives a tone the same noise at each rendering, and pitch
    // has no effect on it.
    m_noise = m_noise * 1664525 + 1013904223;
    return static_cast<float>(m_noise >> 8) / (1 << 23) - 1;
  }

  SoundLayer::Wave m_wave;
  float m_phase = 0;
  std::uint32_t m_noise = 1;
};

// low() keeps the tones below a frequency. The input minus low() is what lies above it.
class Filter {
 public:
  // The share of the remaining distance that each stage covers in one sample. It nears 1 for high
  // frequencies, which lets nearly everything through; two stages in a row cut more steeply than
  // one.
  void set(float frequency) { m_share = 1 - std::exp(-2 * kPi * frequency / Sound::kRate); }
  float low(float value) {
    m_first += m_share * (value - m_first);
    m_second += m_share * (m_first - m_second);
    return m_second;
  }

 private:
  float m_share = 1, m_first = 0, m_second = 0;
};

// The volume of a tone over its time: it rises during the attack, stays while it is held, and then falls, first quickly
// and then slowly.
float strength(const SoundLayer& layer, float length, float t) {
  // Attack and hold are cut so that the fall keeps at least kShortestFade. A tone shorter than
  // that gets a negative attack, skips the rise and begins partway down: 0.002 s long, it starts
  // at (0.002 / 0.005)^2 = 0.16.
  float attack = std::min(layer.attack, length - kShortestFade);
  if (t < attack) return t / attack;
  float fall = std::min(attack + layer.hold, length - kShortestFade);
  if (t < fall) return 1;
  float left = (length - t) / (length - fall);
  return left * left;
}

}  // namespace

Synthesizer::Synthesizer(const SoundRecipe& recipe) : m_recipe(recipe) {
  for (const SoundLayer& layer : m_recipe.layers) readTones(layer);
  // A loop also relies on this: add() and addEchoes() take places modulo the number of samples.
  if (size() == 0) throw std::runtime_error("the sound has no length");
}

std::size_t Synthesizer::size() const {
  // The same product as in render(), so both agree on the length. Echoes of a loop wrap round to
  // its start and add nothing to it.
  std::size_t dry = static_cast<std::size_t>(m_end * Sound::kRate);
  return m_recipe.loop ? dry : dry + echoes().size() * echoDelay();
}

std::vector<float> Synthesizer::render() {
  m_samples.assign(static_cast<std::size_t>(m_end * Sound::kRate), 0);
  for (const Tone& tone : m_tones) add(tone);
  addEchoes();
  level();
  return std::move(m_samples);
}

void Synthesizer::readTones(const SoundLayer& layer) {
  if (layer.pitch.empty()) throw std::runtime_error("a wave has no pitch");
  std::size_t first = m_tones.size();
  layer.notes.empty()
      ? m_tones.push_back({&layer, layer.start, layer.length, layer.pitch})
      : readNotes(layer);
  // A looping tune ends with its last beat, even if a note is longer.
  if (m_recipe.loop && !layer.notes.empty()) return;
  for (std::size_t i = first; i < m_tones.size(); ++i)
    m_end = std::max(m_end, m_tones[i].start + m_tones[i].length);
}

// With a beat of 0.5, "C4 E4:2 - G4+B4" puts C4 at 0, E4 at 0.5, a rest at 1.5 and both last notes
// at 2, and ends at 2.5. A length set in the layer changes how long notes sound, not when the next
// begins.
void Synthesizer::readNotes(const SoundLayer& layer) {
  float time = layer.start;
  std::istringstream words(layer.notes);
  for (std::string word; words >> word;) {
    std::size_t colon = word.find(':');
    float length = m_recipe.beat * (colon == std::string::npos ? 1 : toFloat(word.substr(colon + 1), 1));
    std::istringstream chord(word.substr(0, colon));
    for (std::string note; std::getline(chord, note, '+');)
      if (note != "-")
        m_tones.push_back({&layer, time, layer.length > 0 ? layer.length : length, {pitchOfNote(note)}});
    time += length;
  }
  // Counts a rest at the end too, which no tone would cover.
  m_end = std::max(m_end, time);
}

void Synthesizer::add(const Tone& tone) {
  const SoundLayer& layer = *tone.layer;
  Oscillator oscillator(layer.wave);
  // New filters for each tone, so nothing of one tone rings on in the next.
  Filter lowpass, highpass;
  std::size_t first = static_cast<std::size_t>(std::max(tone.start, 0.0f) * Sound::kRate);
  int count = static_cast<int>(tone.length * Sound::kRate);
  float pitch = 0;
  for (int i = 0; i < count; ++i) {
    float t = static_cast<float>(i) / Sound::kRate;
    if (i % kBlock == 0) {
      float part = t / tone.length;
      // A vibrato of 1 swings the pitch by a factor of up to 2^(1/12), about 1.06, either way.
      pitch =
          at(tone.pitch, part) * std::pow(2.0f, layer.vibrato / 12 * std::sin(2 * kPi * kVibratoRate * t));
      if (!layer.lowpass.empty()) lowpass.set(at(layer.lowpass, part));
      if (!layer.highpass.empty()) highpass.set(at(layer.highpass, part));
    }
    float value = oscillator.next(pitch);
    if (!layer.lowpass.empty()) value = lowpass.low(value);
    if (!layer.highpass.empty()) value -= highpass.low(value);
    std::size_t place = first + static_cast<std::size_t>(i);
    // Start and length are rounded down separately from the end, so a tone may reach past the
    // buffer. In a loop it goes on at the start: with 100 samples, place 130 is added to 30.
    if (place >= m_samples.size() && !m_recipe.loop) break;
    m_samples[place % m_samples.size()] += value * layer.volume * strength(layer, tone.length, t);
  }
}

std::size_t Synthesizer::echoDelay() const {
  return m_recipe.echo.empty() ? 0 : static_cast<std::size_t>(m_recipe.echo[0] * Sound::kRate);
}

std::vector<float> Synthesizer::echoes() const {
  constexpr float kSilent = 0.01f;
  std::vector<float> strengths;
  if (m_recipe.echo.size() != 2) return strengths;
  // The cap makes the loop below end, since a share of 1 would never fade. A share of 0.5 gives
  // six echoes, the last at about 0.016.
  float share = std::min(m_recipe.echo[1], 0.9f);
  for (float strength = share; strength > kSilent; strength *= share) strengths.push_back(strength);
  return strengths;
}

void Synthesizer::addEchoes() {
  // Echoes are taken from this copy; reading the buffer while adding to it would echo the echoes
  // again.
  std::vector<float> dry = m_samples;
  m_samples.resize(size());
  std::size_t place = 0;
  for (float strength : echoes()) {
    place += echoDelay();
    for (std::size_t i = 0; i < dry.size(); ++i)
      m_samples[(i + place) % m_samples.size()] += dry[i] * strength;
  }
}

void Synthesizer::level() {
  auto peak = [this] {
    float loudest = 0;
    for (float sample : m_samples) loudest = std::max(loudest, std::abs(sample));
    // Silence would otherwise divide by zero.
    return std::max(loudest, 1e-6f);
  };
  // Scaled to its peak first, so drive works alike for any number of layers. With a drive of 2, a
  // sample at half the peak becomes tanh(1) = 0.76 against tanh(2) = 0.96.
  if (m_recipe.drive > 0)
    for (float scale = m_recipe.drive / peak(); float& sample : m_samples) sample = std::tanh(sample * scale);
  // The peak is measured anew, because tanh has changed it.
  float scale = std::clamp(m_recipe.volume, 0.0f, 1.0f) / peak();
  for (float& sample : m_samples) sample *= scale;
}
