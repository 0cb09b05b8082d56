/*
 * Sends imps on stage one at a time and recycles them. Three counters steer it: m_onStage holds
 * play back while the stage is full, m_beaten raises the limit, and m_sent picks lane and side. An
 * imp goes from the pool to the stage and, through its gone signal, back to the pool.
 */
#include "app/arena/Troupe.h"

#include "app/arena/figures/Imp.h"
#include "engine/scene/Class.h"

const Class Troupe::description =
    Class::of<Troupe>("Troupe")
        .field("foe", &Troupe::foe)
        .field("hero", &Troupe::hero)
        .field("wing", &Troupe::wing)
        .field("beaten", &Troupe::beaten);

namespace {

constexpr float kPause = 1.5f;  // seconds between two entrances
constexpr int kMostAtFirst = 2, kMostEver = 4;
constexpr int kBeatenForOneMore = 4;
constexpr float kLanes[] = {0.55f, -0.55f, 0, -1.1f};  // toward the audience: nobody stands inside another

}  // namespace

void Troupe::begin() {
  m_playing.start(*this, &Troupe::play);
}

void Troupe::celebrate() {
  // Stopped first, so that no new imp enters after the others have begun to cheer.
  m_playing.stop();
  for (const Ref<BehaviourGraph>& imp : object().getAllBelow<BehaviourGraph>(Inactive::LeaveOut))
    imp->raise("Won");
}

Routine Troupe::play() {
  while (true) {
    co_await until([this] { return isEnabled() && m_onStage < mostAtOnce(); });
    sendOne();
    co_await seconds(kPause);
  }
}

int Troupe::mostAtOnce() const {
  // With 7 beaten, 7 / 4 is 1 and three may be on stage; the eighth makes it four.
  return std::min(kMostEver, kMostAtFirst + m_beaten / kBeatenForOneMore);
}

void Troupe::sendOne() {
  Ref<Object> imp = m_resting.take(foe->path);
  if (!imp) {
    imp = foe->copyInactive(&object());
    imp->get<Imp>()->gone.add(*this, [this, imp] { takeBack(*imp); });
  }
  float side = m_sent % 2 ? -1.0f : 1.0f;
  imp->setPosition({kLanes[m_sent % std::size(kLanes)], 0, side * wing});
  // The imp's graph gets its target while the imp is still inactive, so it is there from the first
  // active frame.
  imp->get<Imp>()->enter(*hero);
  imp->setActive(true);
  ++m_sent, ++m_onStage;
}

void Troupe::takeBack(Object& imp) {
  m_resting.giveBack(foe->path, imp);
  --m_onStage;
  // Raised before it is emitted, so listeners get a total that includes this imp.
  beaten.emit(++m_beaten);
}
