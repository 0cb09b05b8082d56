/*
 * Queues lines and sends them over the strip singly. step asks isDue, adds a line if so and then
 * calls showNext, which waits while the strip is active. The strip's motion calls OnPlayEnd, and
 * that frees it for the next line. begin has to come first, as it sets the strip.
 */
#include "ui/events/draw/Marquee.h"

#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"

const Record BroadCastRow::description =
    Record::of<BroadCastRow>("BroadCastRow").FIELDS(BroadCastRow, id, desc, itemname, itemnum, chance);

namespace {

// Hides the strip at the end of its motion, which calls it.
class UIBroadCastPanel final : public Component {
 public:
  static const Class description;
  void OnPlayEnd() { object().setActive(false); }
};
const Class UIBroadCastPanel::description =
    Class::of<UIBroadCastPanel>("UIBroadCastPanel").operation("OnPlayEnd", &UIBroadCastPanel::OnPlayEnd);

}  // namespace

void Marquee::begin(Object& strip, int BroadCast_MaxTime) {
  m_strip = strip;
  m_longestPause = BroadCast_MaxTime;
  BroadCastDaoJiShi = float(pause());
  strip.setActive(false);
}

int Marquee::pause() const {
  return Random::range(0, std::max(m_longestPause, 1));
}

bool Marquee::isDue() {
  // With four lines waiting the countdown stays at its end, and a new line is due once one has
  // left.
  if (BroadCastDaoJiShi <= 0) return broadcastInfos.size() < kMostWaiting;
  BroadCastDaoJiShi -= Clock::delta();
  return false;
}

void Marquee::add(std::string line) {
  // A new pause is drawn for an empty line too, or the maker would be asked again every frame.
  BroadCastDaoJiShi = float(pause());
  if (!line.empty()) broadcastInfos.push_back(std::move(line));
}

void Marquee::showNext() {
  if (broadcastInfos.empty() || m_strip->isActiveSelf()) return;
  m_strip->getBelow<Text>()->setText(broadcastInfos.front());
  broadcastInfos.pop_front();
  m_strip->setActive(true);
}
