// How a sound is made: simple waves on top of each other, each with its pitch, its rise and fall and its filter.
#pragma once

#include "engine/storage/Resources.h"

struct SoundLayer {
  enum class Wave { Sine, Triangle, Square, Saw, Noise };

  // With several values, the sound goes smoothly from the first to the last while it lasts.
  using Glide = std::vector<float>;

  Wave wave = Wave::Sine;
  Glide pitch{440};         // Hz
  std::string notes;        // a tune instead of one tone: "C4 E4:2 - G4+B4", in beats
  float start = 0;          // seconds
  float length = 0;         // seconds; if 0, a note lasts until the next one
  float attack = 0.003f;    // seconds to full strength
  float hold = 0;           // seconds at full strength, then it fades
  float volume = 1;         // compared with the other layers
  float vibrato = 0;        // semitones up and down
  Glide lowpass, highpass;  // Hz

  static const Record description;
};
const Names& names(SoundLayer::Wave);

struct SoundRecipe {
  float volume = 0.8f;  // of the loudest sample, at most 1
  float drive = 0;      // makes quiet parts louder, so that the sound has more force
  float beat = 0.5f;    // seconds
  bool loop = false;    // notes that are longer than the tune sound on in its next round
  // Two numbers: the seconds between echoes, and how loud each is compared with the last.
  std::vector<float> echo;
  std::vector<SoundLayer> layers;

  static const Record description;
  static SoundRecipe read(const AssetFile& file);
};
