// A balloon that brings coins from time to time.
//
//   <copy of="UI/Widgets/Ballon" position="300 120"/>
#include "engine/base/Routine.h"
#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/events/gifts/BallonTimeSystem.h"
#include "ui/levelmode/gifts/GiveRewards.h"
#include "ui/shell/tips/Refusal.h"

namespace {

constexpr int kBallonCoins = 100;

}  // namespace

// Shows the state of BallonTimeSystem once a second and pays out on a click. The clock is shared
// through the instance, so the button itself keeps no time.
class ButtonBallon final : public Component {
 public:
  static const Class description;

  Ref<Text> m_labelTime;

  void onEnabled() override { show(); }
  void onClick(const Pointer&) override {
    // The claim both tests the clock and takes the coins' turn, so it must succeed before anything
    // is given.
    if (!BallonTimeSystem::instance->claim()) return GameHelper::refuse("时间未到,暂时无法领取!");
    GameHelper::giveRewards({ItemManager::instance->CloneItem(ItemID::Coin, kBallonCoins)});
    // Shows the new wait at once, rather than at the loop's next pass.
    BallonTimeSystem::instance->showReadyTime(m_labelTime);
  }

 private:
  Routine show() {
    while (true) {
      BallonTimeSystem::instance->showReadyTime(m_labelTime);
      co_await seconds(1);
    }
  }
};
const Class ButtonBallon::description =
    Class::of<ButtonBallon>("ButtonBallon").field("m_labelTime", &ButtonBallon::m_labelTime);
