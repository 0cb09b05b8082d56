// Put on buttons, these play the sound of a click, or that of a way back.
//
//   <button text="确 定" clicked="OnConfirm"><PlayButtonSound/></button>
#include "core/log/OstrunLog.h"
#include "engine/scene/Class.h"
#include "engine/ui/Button.h"
#include "ui/audio/MusicManager.h"

namespace {

template <void (*play)()>
class SoundOfButton : public Component {
 public:
  void onClick(const Pointer&) override {
    if (object().template get<Button>()) play();
  }
};

void playClick() {
  OstrunLog::Log("PlaySound");
  MusicManager::PlayButtonClick();
}

void playBack() {
  OstrunLog::Log("PlayBackSound");
  MusicManager::PlayBackButtonClick();
}

}  // namespace

class PlayButtonSound final : public SoundOfButton<playClick> {
 public:
  static const Class description;
};
const Class PlayButtonSound::description = Class::of<PlayButtonSound>("PlayButtonSound");

class PlayBackButtonSound final : public SoundOfButton<playBack> {
 public:
  static const Class description;
};
const Class PlayBackButtonSound::description = Class::of<PlayBackButtonSound>("PlayBackButtonSound");
