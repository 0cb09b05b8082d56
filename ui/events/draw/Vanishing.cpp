/*
 * Fades by 0.03 per sixtieth of a second, so a full picture takes 33 steps, about half a second.
 */
#include "ui/events/draw/Vanishing.h"

#include "ui/events/draw/Sixtieths.h"

Routine vanish(Ref<Image> picture) {
  constexpr float kLess = 0.03f;  // in a sixtieth of a second
  Sixtieths time;
  co_await nextFrame();
  while (picture->alpha() > kLess) {
    picture->setAlpha(std::max(picture->alpha() - kLess * float(time.due()), 0.f));
    co_await nextFrame();
  }
}
