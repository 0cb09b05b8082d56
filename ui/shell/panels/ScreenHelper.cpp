/*
 * Answers from the two manager singletons: IsIPTV and isGame give false while theirs is unset, but
 * s_rect needs a UIManager whose object has a Rectangle.
 */
#include "ui/shell/panels/ScreenHelper.h"

#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/ui/Rectangle.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"

bool GameHelper::IsIPTV() {
  return IptvManager::Instance && IptvManager::Instance->isSetTopBox;
}

bool GameHelper::isGame() {
  return bool(UIManager::instance);
}

Vec2 GameHelper::s_rect() {
  return UIManager::instance->object().get<Rectangle>()->size();
}

Asset<Texture> GameHelper::CaptureScreenshot() {
  return Graphics::picture();
}
