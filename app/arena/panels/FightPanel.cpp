/*
 * Shows health on two sliders and the number of beaten foes. Each change of health moves the gauge
 * at once, while the trace follows later.
 */
#include "app/arena/panels/FightPanel.h"

#include "app/arena/figures/Health.h"
#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"

const Class FightPanel::description =
    Class::of<FightPanel>("FightPanel")
        .field("health", &FightPanel::health)
        .field("gauge", &FightPanel::gauge)
        .field("trace", &FightPanel::trace)
        .field("score", &FightPanel::score);

namespace {

constexpr float kTraceWaits = 0.35f,
                kTraceTime = 0.4f;  // seconds; the lost health stays visible for a moment
constexpr float kPop = 0.25f;

}  // namespace

void FightPanel::onFirstFrame() {
  health->changed.add(*this, [this](float share) { showHealth(share); });
}

void FightPanel::showHealth(float share) {
  gauge->setValue(share);
  // A further change replaces the motion under way, so the wait begins anew. After a drop from 1
  // to 0.9 the trace stays at 1 for 0.35 seconds and arrives 0.4 seconds later.
  Motion::stopAll(*trace);
  Motion::to(
      *trace, [this] { return trace->value(); }, share, kTraceTime,
      [this](float value) { trace->setValue(value); })
      .delay(kTraceWaits);
}

void FightPanel::showScore(int beaten) {
  score->setText(std::to_string(beaten));
  Motion::scale(score->object(), Vec3(1), kPop).from(Vec3(1.6f)).ease(Ease::OutBack);
}
