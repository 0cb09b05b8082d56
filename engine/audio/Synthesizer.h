// Turns the description of a sound into samples between -1 and 1.
#pragma once

#include "engine/audio/SoundRecipe.h"

class Synthesizer {
 public:
  explicit Synthesizer(const SoundRecipe& recipe) : m_recipe(recipe) {}
  std::vector<float> render();

 private:
  struct Tone {
    float start, length;      // seconds
    SoundLayer::Glide pitch;  // Hz
  };
  std::vector<Tone> tonesOf(const SoundLayer& layer);
  std::vector<Tone> readNotes(const SoundLayer& layer);
  void add(const SoundLayer& layer, const Tone& tone);
  void addEcho();
  void level();

  const SoundRecipe& m_recipe;
  std::vector<float> m_samples;
  float m_end = 0;  // seconds, of the last tone or of the tune
};
