/*
 * Fits the picture of the marks to the slider's value when its rectangle changes. The slider is
 * looked for two levels up; without one the area stays as it was.
 */
#include "ui/hud/run/BloodImage.h"

#include "engine/scene/Class.h"
#include "engine/ui/RawImage.h"
#include "engine/ui/Slider.h"

const Class BloodImage::description = Class::of<BloodImage>("BloodImage");

namespace {
constexpr float kHealthOfMark = 1000;
}

void BloodImage::onRectResized() {
  Object* room = object().parent();
  Object* bar = room ? room->parent() : nullptr;
  Ref<Slider> slider = bar ? bar->get<Slider>() : nullptr;
  // At 2500 health the area is 2.5 pictures wide.
  if (slider) object().get<RawImage>()->setArea({0, 0, slider->value() / kHealthOfMark, 1});
}
