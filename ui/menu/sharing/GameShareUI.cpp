/*
 * Takes a screenshot, plays a flash over the screen and then shows the picture in the panel. Show
 * opens the panel and starts one routine that does this in order over several frames; Hide drops
 * the sprite, deletes the stored file and hides the panel.
 */
#include "ui/menu/sharing/GameShareUI.h"

#include "engine/base/Console.h"
#include "engine/play/PlayWords.h"
#include "engine/render/Texture.h"
#include "engine/storage/Files.h"
#include "ui/audio/MusicManager.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/panels/UIManager.h"

const Class GameShareUI::description =
    Class::of<GameShareUI, IptvPanel>("GameShareUI")
        .FIELDS(GameShareUI, shareImage, shareImageAni, codeImageObj, whiteScreenAni, initAnchoredPosition,
                moveTime)
        .operation("OnClickShare", &GameShareUI::OnClickShare);

namespace {

constexpr const char* kFile = "ShareScreenshot.png";

void keep(const Texture& picture) {
  try {
    // A failed encoding or write costs only the file: the panel shows the picture from memory.
    Files::write(kFile, picture.encodePng());
  } catch (const std::exception& error) {
    Console::warning("cannot keep the picture of the game: {}", error.what());
  }
}

const PlayCommand shareCommand("share picture", [](PlayLine&) { GameShareUI::Show(); });

}  // namespace

void GameShareUI::Show() {
  UIManager::instance->ShowPanel(Name);
  // The instance is set in onCreated, so the panel has to be shown before this line.
  instance->m_taking.start(*instance, &GameShareUI::PlayShareImageAni);
}

Routine GameShareUI::PlayShareImageAni() {
  shareImageAni->object().parent()->setActive(false);
  whiteScreenAni->object().setActive(false);  // of a picture that was closed at once
  codeImageObj->setActive(true);
  // By now the shown picture and the flash are hidden and codeImageObj is visible; the wait lets
  // that state be drawn before the capture.
  for (int i = 0; i < 2; ++i) co_await nextFrame();  // the first one may still have to be drawn
  MusicManager::PlayShare();
  Asset<Texture> picture = GameHelper::CaptureScreenshot();
  if (!picture) co_return Hide();  // nothing is drawn
  keep(*picture);

  Object& flash = whiteScreenAni->object();
  flash.setActive(true);
  whiteScreenAni->rewind();
  flash.setLocalPosition(initAnchoredPosition);
  co_await Motion::move(flash, Vec3(0), moveTime).ease(Ease::Linear);

  shareImage->setSprite(std::make_shared<Sprite>(picture));
  codeImageObj->setActive(false);
  shareImageAni->object().parent()->setActive(true);
  shareImageAni->rewind();
  whiteScreenAni->restart();
  // Waits until the flash has run out: a delay of 0.5, a duration of 0.2 and 2 loops make 0.9
  // seconds.
  co_await seconds(whiteScreenAni->delay + whiteScreenAni->duration * float(whiteScreenAni->loops));
  whiteScreenAni->object().setActive(false);
  shareImageAni->restart();
}

void GameShareUI::Hide() {
  shareImage->setSprite(nullptr);
  DeleteScreenshot();
  UIManager::instance->HidePanel(Name);
}

void GameShareUI::DeleteScreenshot() {
  Files::remove(kFile);
}
