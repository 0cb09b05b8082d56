// Turns the description of a sound into samples between -1 and 1.
#pragma once

#include "engine/audio/SoundRecipe.h"

class Synthesizer {
 public:
  explicit Synthesizer(const SoundRecipe& recipe);  // throws what is wrong with it
  std::size_t size() const;                         // number of samples, with all echoes
  std::vector<float> render();

 private:
  struct Tone {
    const SoundLayer* layer;
    float start, length;      // seconds
    SoundLayer::Glide pitch;  // Hz
  };
  void readTones(const SoundLayer& layer);
  void readNotes(const SoundLayer& layer);
  void add(const Tone& tone);
  std::size_t echoDelay() const;
  std::vector<float> echoes() const;  // how loud each is
  void addEchoes();
  void level();

  const SoundRecipe& m_recipe;
  std::vector<Tone> m_tones;
  std::vector<float> m_samples;
  float m_end = 0;  // seconds until the last tone or the tune ends
};
