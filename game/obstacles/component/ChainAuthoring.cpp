// For who makes a template whose parts play their clips one after the other.
#include "engine/animation/ClipPlayer.h"
#include "engine/base/Numbers.h"
#include "game/obstacles/ObstacleComponent.h"

namespace {

constexpr const char* kNoClip = "空";

// The link's own player goes first, then the one found below its target; null when it has neither.
Ref<ClipPlayer> playerOf(const ObstacleChainLink& link) {
  return link.anim ? link.anim : link.animTarget ? link.animTarget->getBelow<ClipPlayer>() : nullptr;
}

}  // namespace

// The entry for no clip always comes first, so the list is never empty. An index out of range is
// clamped: with 3 links, 7 means the last and -1 the first.
std::vector<std::string> ObstacleComponent::GetMultiAnimName(int i) const {
  std::vector<std::string> names{kNoClip};
  if (multiAnimList.empty()) return names;
  Ref<ClipPlayer> player = playerOf(multiAnimList[std::clamp(i, 0, int(multiAnimList.size()) - 1)]);
  if (!player) return names;
  for (const ClipState& clip : player->states()) names.push_back(clip.name());
  return names;
}

void ObstacleComponent::CheckMultAnim() {
  for (ObstacleChainLink& link : multiAnimList) {
    if (link.isActive) continue;
    link.SetData(data.multiAnimDef);
    // Cleared after the copy, whatever the defaults hold, so that the next call fills this link
    // again.
    link.isActive = false;
  }
}

// A child named `2` becomes the target of the third link, as places count from 0. Numbers past the
// end are ignored.
void ObstacleComponent::AddMultiAnimListObj() {
  for (const Ref<Object>& child : object().children())
    if (std::optional<int> place = parseInt(child->name());
        place && *place >= 0 && *place < std::ssize(multiAnimList))
      multiAnimList[*place].animTarget = child;
}

void ObstacleComponent::AddMultiAnimListAnim() {
  for (ObstacleChainLink& link : multiAnimList)
    if (link.animTarget) link.anim = link.animTarget->getBelow<ClipPlayer>();
}
