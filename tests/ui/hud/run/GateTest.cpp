// The camera stops at the end of a field, so half of all fights end near the right edge of the screen.
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "engine/ui/Rectangle.h"
#include "engine/ui/Text.h"
#include "tests/ui/hud/HudTest.h"
#include "ui/hud/run/GameRunEnemyUI.h"
#include "ui/hud/run/GameRunEquipmentUI.h"
#include "ui/hud/run/GameRunTargetUI.h"
#include "ui/hud/run/GameRunTipsUI.h"

namespace {

using testing::IsEmpty;

// Where the fighters are then, in heights of the screen from its lower right corner.
constexpr Rect kFight{-0.65f, 0.295f, 0.5f, 0.29f};

struct GateTest : HudTest {
  // The size of the screen is shared by all tests, so it is put back; otherwise later ones would
  // run on the last shape tried here.
  ~GateTest() override { Screen::pixels = Screen::kReference; }

  // Turns the corners of the widget into pixels and asks whether they overlap the fight. On 1280 x
  // 720 that is x from 1280 - 0.65 * 720 = 812 to 1280 - 0.15 * 720 = 1172, and y from about 212
  // to 421. Widgets that just touch an edge do not count.
  static bool coversFight(Object& widget) {
    Rect place = widget.get<Rectangle>()->bounds();
    const Camera& camera = GameRunUI::UICamera();
    Vec3 from = camera.toScreen(widget.toWorld({place.x, place.y, 0}));
    Vec3 to = camera.toScreen(widget.toWorld({place.right(), place.top(), 0}));
    Vec2 corner{Screen::pixels.x, 0};
    float height = Screen::pixels.y;
    return from.x < corner.x + kFight.right() * height && to.x > corner.x + kFight.x * height &&
           from.y < kFight.top() * height && to.y > kFight.y * height;
  }

  // Words and buttons; what only glows or sparkles may be there for a moment.
  static std::vector<std::string> whatCoversIt() {
    std::vector<std::string> names;
    // Empty labels keep their place but show nothing, so they are left out. Texts are named by
    // their words and buttons by their objects, which makes a failure easy to read.
    for (const Ref<Text>& text : hud().object().getAllBelow<Text>())
      if (text->object().isActive() && !text->text().empty() && coversFight(text->object()))
        names.push_back(text->text());
    for (const Ref<Button>& button : hud().object().getAllBelow<Button>())
      if (button->object().isActive() && coversFight(button->object()))
        names.push_back(button->object().name());
    return names;
  }
};

TEST_F(GateTest, NoMessageCoversTheFight) {
  // The first entry does nothing, so the HUD itself is checked before its messages.
  const std::pair<const char*, std::function<void()>> messages[] = {
      {"at rest", [] {}},
      {"combo", [] { hud().ShowCombo(88); }},
      {"last wave", [] { hud().PlayWaringAniTip({}, false); }},
      {"boss", [] { hud().PlayWaringAniTip({}, true); }},
      {"seconds", [] { hud().ShowCountDown(30); }},
      {"strength", [] { hud().m_tipsUI->ShowBuff("攻击加倍"); }},
      {"onward", [] { hud().PlayGoAnimation(); }},
      {"enemy", [] { hud().m_enemyUI->ShowEnemy(40, 200, "Imp", hud().object()); }},
      {"kills", [] { hud().m_targetUI->SetTarget(88); }},
      {"shield", [] { hud().ShowBuff(GameRunUI::TypeBuff::Defense, 0.5f, 20); }},
  };
  // The fight is measured in heights from the right edge, so narrow and wide screens bring it
  // closer to different widgets: 16:9, 4:3 and one wider than both.
  for (Vec2 screen : {Vec2{1280, 720}, Vec2{1024, 768}, Vec2{1560, 720}}) {
    Screen::pixels = screen;
    for (const auto& [name, show] : messages) {
      SCOPED_TRACE(fmt::format("{} on {} x {}", name, screen.x, screen.y));
      // Shown anew after the size is set, for each message, so that one is not blamed for another.
      // Half a second then lets it reach its place.
      GameRunUI::Show();
      show();
      stepFor(0.5f);
      EXPECT_THAT(whatCoversIt(), IsEmpty());
    }
  }
}

TEST_F(GateTest, AMessageInTheWayIsFound) {
  GameRunUI::Show();
  // Puts a sign in the way on purpose. Without this check, an empty list in the test above could
  // also mean that nothing is ever found.
  hud().m_unlockAni->setActive(true);
  hud().m_unlockAni->setPosition(hud().object().toWorld({400, -60, 0}));
  EXPECT_THAT(whatCoversIt(), testing::ElementsAre("前进"));
}

}  // namespace
