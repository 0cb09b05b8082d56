#include "engine/audio/Sound.h"

#include "engine/audio/SoundRecipe.h"

std::shared_ptr<Sound> Sound::read(const AssetFile& file) {
  auto sound = std::make_shared<Sound>();
  for (float sample : SoundRecipe::read(file).render())
    sound->samples.push_back(static_cast<std::int16_t>(std::lround(sample * 32767)));
  return sound;
}

std::string Sound::name() const {
  return std::filesystem::path(path).filename();
}
