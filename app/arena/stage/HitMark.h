// Shows where a blow has hit: its damage as a number that jumps up, rises and fades, and sparks. The sparks are particles
// that play whenever the mark is switched on.
#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/ui/MeshText.h"

struct Blow;

class HitMark : public Component {
 public:
  static const Class description;

  Ref<MeshText> number;
  Asset<Sound> sound, heavySound;

  void show(const Blow& blow);

  void onCreated() override;

 private:
  void raiseNumber(const Blow& blow);

  Ref<AudioSource> m_source;
};
