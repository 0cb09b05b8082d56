/*
 * Makes sounds from a wave file or a recipe. Both constructors work out the size at once but only
 * store how to make the samples; samples() does that on first use and keeps the result.
 */
#include "engine/audio/Sound.h"

#include "engine/audio/Synthesizer.h"
#include "engine/audio/WaveFile.h"

namespace {

std::vector<std::int16_t> render(const SoundRecipe& recipe) {
  std::vector<std::int16_t> samples;
  // Expects samples from -1 to 1, which become -32767 to 32767; 0.5 gives 16384. Louder ones would
  // not fit into 16 bits.
  for (float sample : Synthesizer(recipe).render())
    samples.push_back(static_cast<std::int16_t>(std::lround(sample * 32767)));
  return samples;
}

}  // namespace

std::shared_ptr<Sound> Sound::read(const AssetFile& file) {
  if (file.file.extension() == ".wav") return std::make_shared<Sound>(file);
  return std::make_shared<Sound>(SoundRecipe::read(file));
}

// The size is taken before the recipe is moved into the function.
Sound::Sound(SoundRecipe recipe) : m_size(Synthesizer(recipe).size()) {
  m_make = [recipe = std::move(recipe)] { return render(recipe); };
}

Sound::Sound(const AssetFile& wave)
    : m_make([wave] { return WaveFile::decode(wave.text()); }), m_size(WaveFile::sizeOf(wave.file)) {}

std::string Sound::name() const {
  return std::filesystem::path(path).filename();
}

// The reference points into this sound, so it must not outlive it.
const std::vector<std::int16_t>& Sound::samples() const {
  if (m_samples.empty()) m_samples = m_make();
  return m_samples;
}
