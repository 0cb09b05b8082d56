// A sound, described in content; see content/Audios/README.md. `Resources::loadAll<Sound>("Audios")`
// loads all of them. The length of a sound is known at once; its samples are made when it is first heard.
#pragma once

#include "engine/audio/SoundRecipe.h"

struct Sound : Resource {
  static constexpr const char* extensions[] = {".sound"};
  static constexpr int kRate = 44100;  // samples a second
  static std::shared_ptr<Sound> read(const AssetFile& file);
  explicit Sound(SoundRecipe recipe);  // throws what is wrong with it

  std::string name() const;  // of its file: "coin" for "Audios/coin"
  float length() const { return static_cast<float>(m_size) / kRate; }  // in seconds
  const std::vector<std::int16_t>& samples() const;

 private:
  SoundRecipe m_recipe;
  std::size_t m_size;
  mutable std::vector<std::int16_t> m_samples;
};
