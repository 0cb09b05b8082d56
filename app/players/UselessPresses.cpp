#include "app/players/UselessPresses.h"

#include "app/players/Snapshot.h"
#include "app/players/WhatIf.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Clock.h"
#include "engine/base/Global.h"
#include "engine/base/Random.h"
#include "engine/device/Application.h"
#include "engine/input/Input.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "ui/gear/panels/PageButton.h"
#include "ui/hud/skills/CoolingButton.h"
#include "ui/hud/touch/GamePlayerMove.h"
#include "ui/menu/supply/CustomSkill.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

constexpr std::size_t kAtOnce = 2;               // presses that are tried out side by side
constexpr float kPress = 2 * Clock::kFixedStep;  // seconds
constexpr int kLooks = 3;                        // after a press, and so many seconds between them
constexpr float kBetween = 0.17f;

// A tip that can still be read does not come again, so there is none at the beginning.
std::string seenAfter(const std::function<void()>& act) {
  UIManager::instance->HideAlertTips();
  std::string seen;
  try {
    act();
    for (int i = 0; i < kLooks; ++i) {
      ScriptHand::pass(kBetween);
      seen += Snapshot::take();
    }
  } catch (const std::exception&) {
    if (!Application::isQuitting()) throw;
  }
  return seen;
}

// False when the player would have come elsewhere without a press, too, and while a button comes in.
bool stays(const ButtonInReach& before) {
  constexpr float kSway = 10;  // pixels
  return std::ranges::any_of(buttonsInReach(), [&](const ButtonInReach& now) {
    return now.button == before.button && glm::distance(now.place, before.place) < kSway;
  });
}

// A press need not change a button that is chosen already, or has to fill up first.
bool mayRest(const Object& button) {
  Ref<PageButton> page = button.get<PageButton>();
  if (page && page->m_select && page->m_select->isActive()) return true;
  Ref<CustomSkill> skill = button.get<CustomSkill>();
  if (skill && skill->m_skillSelectIcon->isActive()) return true;
  Ref<CoolingButton> cooling = button.get<CoolingButton>();
  float shade = cooling ? cooling->m_imageCD->fillAmount() : 0;
  return shade > 0 && shade < 1;
}

// The strike waits for the hero's last move.
bool isStrike(const Object& button) {
  Ref<GamePlayerMove> hands = Scene::get<GamePlayerMove>();
  return hands && hands->m_skillImage == Ref(button);
}

// Somebody sees it, and expects something of it.
bool counts(const Button& button) {
  const Object& object = button.object();
  auto isVisible = [](const Ref<Graphic>& part) { return !part->mesh().parts().empty(); };
  return !button.isGrey() &&
         std::ranges::any_of(object.getAllBelow<Graphic>(Inactive::LeaveOut), isVisible) &&
         button.isMeant({.finger = Pointer::kRemote}) && !mayRest(object) && !isStrike(object);
}

// The copies in a list count as one button.
std::string kindOf(const Object& button) {
  std::string path = button.path();
  for (std::size_t from; (from = path.find('(')) != path.npos;)
    path.erase(from, path.find(')', from) + 1 - from);
  return path;
}

}  // namespace

void UselessPresses::search(int steps) {
  for (; steps > 0; --steps, ++m_steps) {
    try {
      ScriptHand::pass(Random::range(0.4f, 1.f));  // the second press of a double tap may do nothing
      tryOut(choose());
      goOn();
    } catch (const std::exception&) {
      if (!Application::isQuitting()) throw;
      Application::reset();  // he starts it again
    }
  }
}

// What the remote control stands on, or else the buttons that were tried least.
std::vector<ButtonInReach> UselessPresses::choose() {
  std::vector<ButtonInReach> buttons = buttonsInReach();
  std::erase_if(buttons, [](const ButtonInReach& one) { return !counts(*one.button); });
  if (m_usesKeys)
    std::erase_if(buttons, [focus = IptvManager::Instance->focused()](const ButtonInReach& one) {
      return Ref<Control>(one.button) != focus;
    });
  std::ranges::stable_sort(
      buttons, {}, [this](const ButtonInReach& one) { return countOf(*one.button).tries; });
  if (buttons.size() > kAtOnce) buttons.resize(kAtOnce);
  return buttons;
}

void UselessPresses::tryOut(const std::vector<ButtonInReach>& buttons) {
  std::vector<std::string> seen;
  if (Graphics::isDrawing()) {
    ScriptHand::takePicture(fmt::format("{}", m_steps));
  } else if (!buttons.empty()) {
    std::vector<WhatIf::Way> ways{[] { return seenAfter([] { ScriptHand::pass(kPress); }); }};
    for (const ButtonInReach& one : buttons)
      ways.push_back([&] {
        return seenAfter([&] { m_usesKeys ? ScriptHand::hold(kConfirm, 0) : tap(one); });
      });
    seen = WhatIf::play(ways);
  }
  ScriptHand::pass(kPress + kLooks * kBetween);
  for (std::size_t i = 1; i < seen.size(); ++i) {
    const ButtonInReach& tried = buttons[i - 1];
    if (!stays(tried)) continue;
    Count& count = countOf(*tried.button);
    ++count.tries;
    if (seen[i] != seen[0]) continue;
    if (++count.useless == 1) count.first = m_steps;
  }
}

// Presses something to get elsewhere: mostly a button that was seldom pressed.
void UselessPresses::goOn() {
  constexpr std::array kKeys{kKeyLeft, kKeyRight, kKeyUp, kKeyDown, kConfirm, kConfirm, kBack};
  std::vector<ButtonInReach> buttons = buttonsInReach();
  m_usesKeys = false;
  if (buttons.empty() || Random::range(0, 4) == 0) {
    int key = Lots::oneOf(kKeys);
    // The back key does not show the focus, and then a press that costs something only does that.
    m_usesKeys = key != kBack;
    return ScriptHand::hold(key, 0);
  }
  auto rate = [this](const ButtonInReach& one) { return 1. / (1 + countOf(*one.button).presses); };
  double sum = 0;
  for (const ButtonInReach& one : buttons) sum += rate(one);
  const ButtonInReach& chosen = buttons[Lots::byRate(buttons, rate, Random::range(0.f, float(sum)))];
  ++countOf(*chosen.button).presses;
  tap(chosen);
}

UselessPresses::Count& UselessPresses::countOf(const Button& button) {
  return m_buttons[kindOf(button.object())];
}

void UselessPresses::tell() const {
  std::string all;
  for (const auto& [button, count] : m_buttons)
    if (count.useless > 0)
      all +=
          fmt::format("\n  {}: {} of {}, first at step {}", button, count.useless, count.tries, count.first);
  if (!all.empty()) throw std::runtime_error("presses that do nothing:" + all);
}

namespace {

Global<UselessPresses> tried;
const PlayCommand words[] = {
    {"try buttons", [](PlayLine& line) { tried->search(line.integer()); }},
    {"buttons work", [](PlayLine&) { tried->tell(); }},
};

}  // namespace
