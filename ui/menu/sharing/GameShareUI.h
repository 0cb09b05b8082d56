// Takes a picture of the game, as with a camera, and shows it. So far nothing can be done with it.
#pragma once

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Routine.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"
#include "ui/shell/remote/IptvPanel.h"

class GameShareUI final : public IptvPanel {
 public:
  static const Class description;
  static inline Singleton<GameShareUI> instance;
  static constexpr const char* Name = "GameSharePanel";
  static void Show();

  Ref<Image> shareImage;
  Ref<TweenAnimation> shareImageAni;
  Ref<Object> codeImageObj;            // is on the picture, too, but not on the panel that shows it
  Ref<TweenAnimation> whiteScreenAni;  // the flash
  Vec3 initAnchoredPosition{0};        // from where the flash comes,
  float moveTime = 0.1f;               // and how fast

  void Hide();
  void OnClickShare() {}
  void OnClose() override { Hide(); }

  void onCreated() override { instance = this; }

 private:
  Routine PlayShareImageAni();
  static void DeleteScreenshot();

  RoutineSlot m_taking;
};
