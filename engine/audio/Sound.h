// A sound, described in content; see content/Audios/README.md. `Resources::loadAll<Sound>("Audios")`
// loads all of them. The build turns each description into a `WaveFile`, which is read when the sound is first heard. Without
// that file the samples are made then. The length of a sound is known at once.
#pragma once

#include <functional>

#include "engine/audio/SoundRecipe.h"

struct Sound : Resource {
  static constexpr const char* extensions[] = {".wav", ".sound"};
  static constexpr int kRate = 44100;  // samples a second
  static std::shared_ptr<Sound> read(const AssetFile& file);
  explicit Sound(SoundRecipe recipe);     // throws what is wrong with it
  explicit Sound(const AssetFile& wave);  // a `WaveFile`

  std::string name() const;  // of its file: "coin" for "Audios/coin"
  float length() const { return static_cast<float>(m_size) / kRate; }  // in seconds
  const std::vector<std::int16_t>& samples() const;

 private:
  std::function<std::vector<std::int16_t>()> m_make;
  std::size_t m_size;
  mutable std::vector<std::int16_t> m_samples;
};
