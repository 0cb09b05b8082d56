#include "engine/audio/Sound.h"

#include <cstring>

#include "engine/audio/Synthesizer.h"

namespace {

std::vector<std::int16_t> render(const SoundRecipe& recipe) {
  std::vector<std::int16_t> samples;
  for (float sample : Synthesizer(recipe).render())
    samples.push_back(static_cast<std::int16_t>(std::lround(sample * 32767)));
  return samples;
}

std::vector<std::int16_t> readSamples(const AssetFile& file) {
  std::string bytes = file.text();
  std::vector<std::int16_t> samples(bytes.size() / sizeof(std::int16_t));
  std::memcpy(samples.data(), bytes.data(), samples.size() * sizeof(std::int16_t));
  return samples;
}

}  // namespace

std::shared_ptr<Sound> Sound::read(const AssetFile& file) {
  if (file.file.extension() == ".samples") return std::make_shared<Sound>(file);
  return std::make_shared<Sound>(SoundRecipe::read(file));
}

Sound::Sound(SoundRecipe recipe) : m_size(Synthesizer(recipe).size()) {
  m_make = [recipe = std::move(recipe)] { return render(recipe); };
}

Sound::Sound(const AssetFile& samples)
    : m_make([samples] { return readSamples(samples); }),
      m_size(std::filesystem::file_size(samples.file) / sizeof(std::int16_t)) {}

std::string Sound::name() const {
  return std::filesystem::path(path).filename();
}

const std::vector<std::int16_t>& Sound::samples() const {
  if (m_samples.empty()) m_samples = m_make();
  return m_samples;
}
