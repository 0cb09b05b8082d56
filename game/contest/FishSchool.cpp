/*
 * Moves fish between m_fish, those that swim, and m_resting, those that wait to be used again.
 * advance moves each one, takes back those that have left and adds a single one when too few are
 * about, while sendShoal adds a whole group at once. onCreated has to load the models before
 * anything is added, and the camera's screen sides must be known, since they decide where fish
 * come and go.
 */
#include "game/contest/FishSchool.h"

#include "core/toolkit/LimitedCount.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "game/contest/LakeFish.h"
#include "game/hero/camera/CameraFollow.h"
#include "ui/shell/panels/ScreenHelper.h"

const Record SwimmingKind::description =
    Record::of<SwimmingKind>("SwimmingKind").FIELDS(SwimmingKind, fish, share, size, speed, height);

const Class FishSchool::description =
    Class::of<FishSchool>("FishSchool")
        .FIELDS(FishSchool, m_kinds, m_inSight, m_leader, m_follower, m_followers);

namespace {

constexpr int kMostFish = 100;
constexpr float kBeyond = 1.2f;  // so far outside of the screen they come and go
constexpr float kLeastPause = 0.25f, kMostPause = 0.7f;
constexpr float kRowLength = 0.9f, kRowHeight = 0.55f;  // of a shoal, which swims in threes
constexpr float kDepth = 0.25f;                         // no two fish swim on quite the same plane

}  // namespace

void FishSchool::onCreated() {
  const FishManager& fish = *FishManager::instance;
  m_models = GameHelper::isGame() ? fish.getAllModelForGame() : fish.getAllModelForGameNotRun();
  m_inSight = limitedCount(m_inSight, kMostFish, "fish in sight", object().name());
  m_followers = limitedCount(m_followers, kMostFish, "fish in a shoal", object().name());
  for (const auto& [kind, model] : m_models) {
    int copies = limitedCount(model.cachePoorNumber, kMostFish, "copies", model.obj->name());
    // Copies made ahead spare the contest from copying models while it runs; add makes another
    // only when none of the kind is resting.
    for (int i = 0; i < copies; ++i) m_resting.giveBack(kind, make(kind)->object());
  }
}

Ref<LakeFish> FishSchool::make(int kind) {
  // The kind must be in m_models, as at() throws for an unknown one. Both callers make sure of it.
  Object& fish = m_models.at(kind).obj->copyInactive(object());
  LakeFish& swimming = fish.add<LakeFish>();
  swimming.kind = kind;
  return swimming;
}

void FishSchool::begin() {
  for (int i = 0; i < m_inSight; ++i) addSingle(true);
}

// --- those that come one by one

void FishSchool::advance(float seconds) {
  float half = halfWidth();
  int singles = 0;
  std::erase_if(m_fish, [&](const Ref<LakeFish>& fish) {
    fish->advance(seconds);
    // Measured from the middle in the direction of swimming, so a fish that has just come in
    // counts as negative. With a half of 8 it starts at -8 and is gone only past 8 plus its reach.
    // A shoal that starts further outside is therefore not taken back at once.
    float away =
        (fish->object().position().z - object().position().z) * (fish->velocity().z > 0 ? 1.f : -1.f);
    bool isGone = !fish->object().isActive() || away > half + fish->reach();
    if (isGone)
      m_resting.giveBack(fish->kind, fish->object());
    else
      singles += !fish->isInShoal && !fish->isCaught();
    return isGone;
  });
  m_pause -= seconds;
  // Fish of shoals and caught ones are not counted in `singles`. At most one comes in a frame, and
  // only after the pause, so gaps do not fill all at once.
  if (singles < m_inSight && m_pause <= 0) addSingle(false);
}

float FishSchool::halfWidth() const {
  const CameraFollow& camera = *CameraFollow::instance;
  return (camera.rightScreenSide - camera.leftScreenSide) / 2 + kBeyond;
}

const SwimmingKind& FishSchool::drawKind() const {
  // Each share is taken off the lot in turn. With shares of 60, 30 and 10, a lot of 75 becomes 15
  // and then -15, which picks the second kind. If the shares add up to less than 100, the rest
  // falls to the first kind, so m_kinds must not be empty.
  int lot = Random::range(0, 100);
  for (const SwimmingKind& kind : m_kinds)
    if ((lot -= kind.share) < 0) return kind;
  return m_kinds.front();
}

const SwimmingKind& FishSchool::kindOf(int fish) const {
  // m_kinds must hold the kind asked for, which for a shoal means both the leader and the
  // follower.
  return *std::ranges::find(m_kinds, fish, &SwimmingKind::fish);
}

void FishSchool::addSingle(bool isAnywhere) {
  const SwimmingKind& kind = drawKind();
  float speed = Random::range(kind.speed.x, kind.speed.y) * (Random::range(0, 2) ? 1.f : -1.f);
  float half = halfWidth();
  // A fish that swims towards positive z enters at the negative edge, and the other way round.
  // Only at the beginning may it appear in the middle of the picture.
  float side = isAnywhere ? Random::range(-half, half) : speed > 0 ? -half : half;
  add(kind, {0, Random::range(kind.height.x, kind.height.y), side}, speed, false);
  m_pause = Random::range(kLeastPause, kMostPause);
}

void FishSchool::add(const SwimmingKind& kind, Vec3 from, float speed, bool isInShoal) {
  // A kind that has no model adds no fish.
  if (!m_models.contains(kind.fish)) return;
  Ref<Object> rested = m_resting.take(kind.fish);
  Ref<LakeFish> fish = rested ? rested->get<LakeFish>() : make(kind.fish);
  fish->isInShoal = isInShoal;
  // Replaces the x that was passed in, so callers give 0.
  from.x = Random::range(-kDepth, kDepth);
  fish->swim(object().position() + from, speed, kind.size);
  m_fish.push_back(fish);
}

// --- shoals

void FishSchool::sendShoal() {
  const SwimmingKind &leader = kindOf(m_leader), &follower = kindOf(m_follower);
  float speed = Random::range(leader.speed.x, leader.speed.y) * (Random::range(0, 2) ? 1.f : -1.f);
  float ahead = speed > 0 ? 1.f : -1.f;
  float height = Random::range(leader.height.x, leader.height.y);
  float start = -ahead * halfWidth();
  add(leader, {0, height, start}, speed, true);
  for (int i = 0; i < m_followers; ++i) {
    // Three fish make a row, with lines -1, 0 and 1, and the outer two hang back by half a row.
    // Fish 3 is in row 2 on line -1: 2.25 m behind the leader and 0.55 m lower. All take the
    // leader's speed, or the shape would fall apart.
    int row = i / 3 + 1, line = i % 3 - 1;
    float behind = (float(row) + (line ? 0.5f : 0.f)) * kRowLength;
    add(follower, {0, height + float(line) * kRowHeight, start - ahead * behind}, speed, true);
  }
}

// --- who swims where

Ref<LakeFish> FishSchool::at(Vec3 place, float margin) const {
  Ref<LakeFish> nearest;
  float least = std::numeric_limits<float>::max();
  for (const Ref<LakeFish>& fish : m_fish) {
    // A fish has to be touched to count at all; among those touched, the one whose position is
    // nearest wins.
    if (!fish->isAt(place, margin)) continue;
    float distance = length(fish->object().position() - place);
    if (distance < least) least = distance, nearest = fish;
  }
  return nearest;
}
