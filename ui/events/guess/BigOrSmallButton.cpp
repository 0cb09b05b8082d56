/*
 * Picture and light are switched separately, so the light can stay without the picture.
 */
#include "ui/events/guess/BigOrSmallButton.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

const Class BigOrSmallButton::description =
    Class::of<BigOrSmallButton>("BigOrSmallButton").FIELDS(BigOrSmallButton, MainSprite, EdgeSprite);

void BigOrSmallButton::show(bool isLit, float alpha) {
  // The panel hides the whole answer that was not pressed after a win.
  object().setActive(true);
  EdgeSprite->object().setActive(isLit);
  MainSprite->object().setActive(alpha > 0);
  MainSprite->setAlpha(alpha);
}
