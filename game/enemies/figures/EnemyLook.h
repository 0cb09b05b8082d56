// The colours of an enemy: it flashes white when it is hit, and fades when it is dead.
#pragma once

#include "engine/render/Renderer.h"

class EnemyLook {
 public:
  // `coloured` holds all that flashes, `fading` all that fades.
  void find(const Object& coloured, const Object& fading);
  void reset();

  void flash() { m_direction = 1; }
  void stopFlash();
  // So many seconds pass. `maxAlpha` is the strength of a flash, `duration` how long it takes to come and go.
  void step(float seconds, float maxAlpha, float duration);

  void setFlash(float alpha);  // at 1 it hides the figure's own colours, at 0 it cannot be seen
  void setType(int type);      // 1: pale while it fades
  void setFade(float alpha);

 private:
  struct Part {
    Ref<Renderer> renderer;
    int material;
  };
  static std::vector<Part> partsWith(std::string_view property, const Object& top);

  std::vector<Part> m_coloured, m_fading;
  float m_alpha = 0;
  int m_direction = 0;  // 1 while the flash comes, -1 while it goes
};
