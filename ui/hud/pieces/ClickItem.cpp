/*
 * Compares its age on the real clock with `lifeTime` in each `Updata`, and changes the sprite as
 * the end comes nearer. Whoever makes it has to set `startTime` and `lifeTime`.
 */
#include "ui/hud/pieces/ClickItem.h"

#include "core/log/OstrunLog.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class ClickItem::description =
    Class::of<ClickItem>("ClickItem").field("lifeTime", &ClickItem::lifeTime);

namespace {

constexpr float kAfterTap = 1.2f;  // seconds

// From so much of its life on.
constexpr struct {
  float from;
  const char* sprite;
} kColours[] = {{2.f / 3, "gq_bossdianjihuang"}, {1.f / 3, "gq_bossdianjihong"}};

}  // namespace

void ClickItem::SetPosition(Vec3 position) {
  this->position = position;
  object().setLocalPosition(position);
}

void ClickItem::SetSprite(const std::string& spriteName) {
  if (auto image = object().get<Image>()) ImageUtil::SetSprite(*image, spriteName);
}

void ClickItem::Updata() {
  auto age = float(Clock::realTime() - startTime);
  // Once false it stays false, even if `lifeTime` grows later.
  isShow = isShow && age <= lifeTime;
  if (!isShow) return;
  // The later threshold comes first, as the first match wins: with a life of 3 seconds the sprite
  // changes after 1 and again after 2.
  for (const auto& colour : kColours)
    if (age > colour.from * lifeTime) return SetSprite(colour.sprite);
}

void ClickItem::Hide() {
  OstrunLog::Log("this one is destroy  ", startTime);
  object().destroy();
}

Routine ClickItem::ClickDestroy() {
  co_await seconds(kAfterTap);
  destroy();
}
