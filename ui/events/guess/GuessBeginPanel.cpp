// Opens guess-the-size with a little show.
#include "engine/animation/ClipPlayer.h"
#include "ui/events/guess/UIGuessMainPanel.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr int kInFront = 500;

class GuessBeginPanel final : public IptvPanel {
 public:
  static const Class description;

  // Reached by its name through the operation registered below, not from this class.
  void PlayEnd() {
    UIManager& panels = *UIManager::instance;
    // The height is measured from the top panel before this one is hidden, and the game goes 500
    // above it.
    panels.ShowPanel(UIGuessMainPanel::Name, panels.GetTopPanelZ() + kInFront);
    panels.HidePanel("GuessBeginPanel");
  }

  void onEnabled() override {
    IptvPanel::onEnabled();
    object().get<ClipPlayer>()->play("guessbegin");
  }
};
const Class GuessBeginPanel::description =
    Class::of<GuessBeginPanel, IptvPanel>("GuessBeginPanel").operation("PlayEnd", &GuessBeginPanel::PlayEnd);

}  // namespace
