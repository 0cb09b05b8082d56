// A sound, made from its description in content when it is loaded; see content/README.md. All of them are
// loaded once with `Resources::loadAll<Sound>("Audios")`.
#pragma once

#include "engine/storage/Resources.h"

struct Sound : Asset {
  static constexpr const char* extensions[] = {".sound"};
  static constexpr int kRate = 44100;  // samples a second
  static std::shared_ptr<Sound> read(const AssetFile& file);

  std::string name() const;  // of its file: "coin" for "Audios/coin"
  float length() const { return static_cast<float>(samples.size()) / kRate; }  // in seconds

  std::vector<std::int16_t> samples;
};
