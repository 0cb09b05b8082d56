#include "engine/audio/Sound.h"

#include "engine/audio/Synthesizer.h"

std::shared_ptr<Sound> Sound::read(const AssetFile& file) {
  return std::make_shared<Sound>(SoundRecipe::read(file));
}

Sound::Sound(SoundRecipe recipe) : m_recipe(std::move(recipe)), m_size(Synthesizer(m_recipe).size()) {}

std::string Sound::name() const {
  return std::filesystem::path(path).filename();
}

const std::vector<std::int16_t>& Sound::samples() const {
  if (m_samples.empty())
    for (float sample : Synthesizer(m_recipe).render())
      m_samples.push_back(static_cast<std::int16_t>(std::lround(sample * 32767)));
  return m_samples;
}
