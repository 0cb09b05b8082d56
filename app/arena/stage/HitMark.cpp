#include "app/arena/stage/HitMark.h"

#include "app/arena/figures/Blow.h"
#include "engine/animation/MotionSequence.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"

const Class HitMark::description =
    Class::of<HitMark>("HitMark")
        .field("number", &HitMark::number)
        .field("sound", &HitMark::sound)
        .field("heavySound", &HitMark::heavySound);

namespace {

constexpr float kPop = 0.16f, kRise = 0.55f, kFade = 0.3f;  // seconds
constexpr float kStart = 1.9f, kRiseBy = 1.1f;              // metres above the feet
constexpr float kHeavy = 0.7f;                              // from this weight on, a blow counts as heavy
constexpr float kAside =
    0.5f;  // metres to the left or right, so that the numbers of one chain do not cover each other

}  // namespace

void HitMark::onCreated() {
  m_source = object().getOrAdd<AudioSource>();
}

void HitMark::show(const Blow& blow) {
  m_source->playOneShot(blow.weight < kHeavy ? sound : heavySound);
  raiseNumber(blow);
}

void HitMark::raiseNumber(const Blow& blow) {
  Object& text = number->object();
  Motion::stopAll(text);
  number->setText(fmt::format("{:.0f}", blow.damage));
  number->colour.a = 1;
  Vec3 place{text.localPosition().x, kStart + Random::range(0.0f, kAside), Random::range(-kAside, kAside)};
  text.setLocalPosition(place);

  float size = 1 + blow.weight;
  Motion::scale(text, Vec3(size), kPop).from(Vec3(0.3f)).ease(Ease::OutBack);
  Motion::move(text, place + kUp * kRiseBy, kPop + kRise).ease(Ease::OutCubic);
  Motion::value(text, 1.0f, 0.0f, kFade, [this](float alpha) {
    number->colour.a = alpha;
  }).delay(kPop + kRise - kFade);
}
