// How a sound is made: simple waves on top of each other, each with its pitch, its rise and fall and its filter.
#pragma once

#include "engine/storage/Resources.h"

struct SoundLayer {
  enum class Wave { Sine, Triangle, Square, Saw, Noise };

  // Of several values the sound glides from one to the next while it lasts.
  using Glide = std::vector<float>;

  Wave wave = Wave::Sine;
  Glide pitch{440};         // Hz
  std::string notes;        // a tune instead of one tone: "C4 E4:2 - G4+B4", in beats
  float start = 0;          // seconds
  float length = 0;         // seconds; a note without it lasts until the next
  float attack = 0.003f;    // seconds to full strength
  float hold = 0;           // seconds at full strength, then it fades
  float volume = 1;         // beside the other layers
  float vibrato = 0;        // semitones up and down
  Glide lowpass, highpass;  // Hz

  static const Record description;
};
const Names& names(SoundLayer::Wave);

struct SoundRecipe {
  float volume = 0.8f;      // of its loudest moment, at most 1
  float drive = 0;          // presses it together, for weight
  float beat = 0.5f;        // seconds
  bool loop = false;        // what rings on at the end is heard at the start
  std::vector<float> echo;  // seconds between two, and the share that comes back
  std::vector<SoundLayer> layers;

  static const Record description;
  static SoundRecipe read(const AssetFile& file);
};
