// A star falls into its place: the panel on which it does shakes. The star's motion calls it.
#include "engine/audio/AudioSource.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/events/guess/UIGuessMainPanel.h"
#include "ui/events/wheel/UIBigWheelMainPanel.h"

namespace {

constexpr int kStar = 1;  // among the sounds of the big wheel

class UIGuessGetStar final : public Component {
 public:
  static const Class description;

  void CallShakeScreen() {
    if (UIGuessMainPanel::instance) UIGuessMainPanel::instance->ShakeScreen();
    if (!UIBigWheelMainPanel::instance) return;
    UIBigWheelMainPanel::instance->ShakeScreen();
    MusicManager::PlayBigWheelAudio(MusicManager::getAudioClip("BigWheelAudios", kStar));
  }
};
const Class UIGuessGetStar::description =
    Class::of<UIGuessGetStar>("UIGuessGetStar")
        .operation("CallShakeScreen", &UIGuessGetStar::CallShakeScreen);

}  // namespace
