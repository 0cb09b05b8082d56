/*
 * Plays by random acts. For each one, act draws from the weighted table and runs what it drew,
 * then look checks which panel has come to the front and counts how long it stays there. Keys and
 * touches are fed as raw input and let frames go by through pass. Nothing is tidied up between
 * acts, so each begins in whatever state the last one left.
 */
#include "app/players/Presses.h"

#include "app/players/Buttons.h"
#include "app/players/NewTables.h"
#include "core/items/ItemManager.h"
#include "core/toolkit/Lots.h"
#include "engine/base/Random.h"
#include "engine/device/Application.h"
#include "engine/device/DeviceMessages.h"
#include "engine/device/DeviceQuestion.h"
#include "engine/input/Input.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "ui/shell/remote/IptvManager.h"

namespace {

constexpr std::array kKeys{kKeyLeft, kKeyRight, kKeyUp, kKeyDown, kConfirm, kConfirm, kConfirm, kBack};
constexpr int kLongestStay = 400;  // acts

void pass(int frames) {
  for (; frames > 0; --frames) {
    // Checked before each frame, so when an act has made the game quit, the next pass starts it
    // anew and the run goes on.
    if (Application::isQuitting()) Application::reset();  // he starts it again
    ScriptHand::passFrame();
  }
}

// Some presses follow in the next frame, others when all stands still.
void hold(int key) {
  Input::feedKey(key, true);
  pass(Random::range(1, 4));
  Input::feedKey(key, false);
  pass(Random::range(1, 16));
}

void stick() {
  int stuck = Lots::oneOf(kKeys);
  Input::feedKey(stuck, true);
  // The stuck key may be among these five. Its release then comes early, and once more at the end.
  for (int i = 0; i < 5; ++i) hold(Lots::oneOf(kKeys));
  Input::feedKey(stuck, false);
  pass(1);
}

void touch() {
  std::vector<ButtonInReach> buttons = buttonsInReach();
  if (buttons.empty()) return pass(5);
  int fingers = Random::range(0, 8) == 0 ? 2 : 1;
  // Both places are drawn even for one finger, and they may be the same. They are kept for the
  // release, so a finger goes up where it came down although the button may have moved.
  Vec2 chosen[] = {Lots::oneOf(buttons).place, Lots::oneOf(buttons).place};
  for (int finger = 0; finger < fingers; ++finger)
    Input::feedTouch(finger, Touch::Phase::Began, chosen[finger]);
  pass(Random::range(1, 4));
  for (int finger = 0; finger < fingers; ++finger)
    Input::feedTouch(finger, Touch::Phase::Ended, chosen[finger]);
  pass(Random::range(1, 16));
}

void leaveAndComeBack() {
  Application::pause();
  Application::resume();
}

// A web page of the maker opens one of the game's panels, whatever the player does.
void jump() {
  constexpr std::array kPanels{
      "UIInputCode", "UIRank", "StorePanel", "UIVIP", "UIActivity", "UIBigWheelMainPanel"};
  DeviceMessages::send(
      "TavrinManager", "JumpIntoGameType", fmt::format(R"({{"pageName": "{}"}})", Lots::oneOf(kPanels)));
}

void earn() {
  ItemManager::instance->AddItem(Random::range(0, 2) ? ItemID::Coin : ItemID::Diamond, 500);
}

// The shares add up to 102, so a key comes in 50 of 102 acts, about every second one.
constexpr RandomActs::Act kActs[] = {
    {"key", [] { hold(Lots::oneOf(kKeys)); }, 50},
    {"touch", touch, 35},
    {"wait", [] { pass(50); }, 6},
    {"stuck key", stick, 4},
    {"new table", NewTables::arrive, 2},
    {"pause", leaveAndComeBack, 2},
    {"page", jump, 2},
    {"coins", earn, 1},
};

}  // namespace

Presses::Presses() : m_acts(kActs) {}

void Presses::play(int count) {
  for (int done = 0; done < count; ++done) {
    act();
    look();
  }
}

void Presses::act() {
  m_acts.next("on " + m_panel);
  // A question that is open after the act is answered within the same act, before look sees which
  // panel is in front.
  if (Ref<Object> question = DeviceQuestion::top()) question->getBelow<Button>(Inactive::LeaveOut)->click();
}

void Presses::look() {
  Ref<IptvPanel> panel = IptvManager::Instance->CurrentPanel();
  std::string now = panel ? panel->object().name() : "nothing";
  // The first look at a panel gives 0 and each further one in a row adds 1, so the 401st throws.
  // Having no panel counts as a place of its own, named "nothing".
  m_stay = now == std::exchange(m_panel, now) ? m_stay + 1 : 0;
  if (m_stay < kLongestStay) return;
  throw std::runtime_error("nothing leads away from " + now + ":" + m_acts.last());
}

namespace {

// A word of play scripts: presses 1500
const PlayCommand presses("presses", [](PlayLine& line) { Presses().play(line.integer()); });

}  // namespace
