/*
 * Finds what a pause fails to stop by playing the same moment twice, with a long and a brief
 * pause, and comparing the results. lookNow brings the fight to rest, takes a SceneLook and has
 * WhatIf run seenAfter for both lengths. Each run answers with text: the changes within the pause,
 * then one part for each of kLooks, parted by kNextLook. compare reads these parts against the
 * common first look, and note gathers the differences by kind until findings lists them.
 */
#include "app/players/Pauses.h"

#include <cctype>
#include <set>
#include <sstream>

#include "app/players/AnyFight.h"
#include "app/players/VirtualPlayer.h"
#include "app/players/WhatIf.h"
#include "engine/audio/AudioSource.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/scene/Scene.h"
#include "game/run/control/Master.h"
#include "services/payment/PaymentManager.h"
#include "ui/audio/MusicPlayer.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/hud/run/FightHud.h"
#include "ui/hud/run/PauseUI.h"
#include "ui/shell/panels/UIManager.h"

namespace {

constexpr float kBrief = 0.1f, kSettled = 1, kLong = 5;      // seconds of a pause
constexpr float kLooks[] = {0.02f, 0.3f, 1, 2, 3.5f, 5.5f};  // seconds after it
constexpr float kApart = 1.5f;                               // seconds between two pauses, at most
constexpr char kNextLook = '@';

// What makes a fight wait.
struct Reason {
  const char* name;
  void (*begin)();
  void (*end)();
};
constexpr Reason kReasons[] = {
    {"panel", [] { FightHud::current->OnClose(); },
     [] { UIManager::instance->GetPanel(PauseUI::Name)->send("OnClose"); }},
    {"offer", [] { WQUIInterface::instance->PauseGame(); }, [] { WQUIInterface::instance->ResumeGame(); }},
    {"payment", [] { PaymentManager::OnPayEvent->emit(true); },
     [] { PaymentManager::OnPayEvent->emit(false); }},
};

// The music of the game is left out, as it may play on in a pause. Sources with the same sound
// give one name.
std::set<std::string> sounds() {
  std::set<std::string> heard;
  for (const Ref<AudioSource>& source : Scene::getAll<AudioSource>())
    for (const Asset<Sound>& sound : source->heard())
      if (sound != MusicPlayer::audioGame()->clip) heard.insert(sound->name());
  return heard;
}

// Whatever sounds in the end, or has begun meanwhile.
std::string soundsOfPause(float seconds) {
  // Collects what starts in any frame, and at the end also what still sounds. A sound from before
  // that ends during the pause is not reported.
  std::set<std::string> before = sounds(), begun;
  for (double until = Clock::realTime() + seconds; Clock::realTime() < until;) {
    ScriptHand::passFrame();
    std::ranges::set_difference(sounds(), before, std::inserter(begun, begun.end()));
  }
  begun.merge(sounds());
  std::string told;
  for (const std::string& sound : begun) told += fmt::format("Sound {}\theard\n", sound);
  return told;
}

// What happens in the pause, and then each of the looks.
std::string seenAfter(const Reason& reason, float pause, const SceneLook& before) {
  // An empty answer means that no pause came about. Otherwise the text has at least the marks of
  // the looks, so lookNow can tell the two apart.
  if (!Master::IsGameRun()) return {};
  reason.begin();
  if (Master::GameState() != GameState::Pause) return {};
  ScriptHand::pass(kBrief);
  std::string told;
  if (pause > kBrief) {
    ScriptHand::pass(kSettled);  // the panel opens with a sound
    SceneLook settled = SceneLook::take();
    told = soundsOfPause(pause) + settled.changesTo(SceneLook::take());
  }
  reason.end();
  // rest has switched the virtual player off. It goes on only after the pause, in the long copy as
  // in the brief one.
  if (VirtualPlayer::instance) VirtualPlayer::instance->setEnabled(true);
  int frame = 0;
  for (float time : kLooks) {
    // frame runs on through all looks, so the times count from the end of the pause. Half a step
    // of margin absorbs rounding: with steps of 0.02 s, the look at 0.3 s comes after exactly 15
    // frames.
    for (; float(frame) * Clock::kFixedStep < time - Clock::kFixedStep / 2; ++frame) {
      // Seeding anew in each frame also keeps the copies together when one of them has drawn more
      // numbers than the other.
      Random::seed(frame);  // in both copies chance is the same
      ScriptHand::passFrame();
    }
    told += kNextLook + before.changesTo(SceneLook::take());
  }
  return told;
}

std::vector<std::string> looksIn(const std::string& told) {
  std::vector<std::string> looks;
  std::istringstream stream(told);
  for (std::string look; std::getline(stream, look, kNextLook);) looks.push_back(look);
  return looks;
}

// Panels come and go, but for the one of the fight.
bool belongsToFight(const std::string& key) {
  if (key.starts_with("VirtualPlayer")) return false;
  return !key.starts_with("UIRoot/") || key.starts_with(FightHud::current->object().path());
}

// The object to which a component belongs, or else the parent of an object.
std::string above(const std::string& key) {
  // A space sets off the component: "Road/Enemy Healthy" gives "Road/Enemy", and that gives
  // "Road". A key without a separator comes back whole, which compare uses to recognise a root.
  return key.substr(0, key.find_last_of(key.find(' ') == std::string::npos ? '/' : ' '));
}

// Without the numbers of roads, weapons and namesakes.
std::string kindOf(std::string key) {
  // "Road12/Enemy#3" becomes "Road/Enemy", so the same trouble on many roads is counted as one
  // kind. The letter is unsigned because isdigit must not get negative values.
  std::erase_if(key, [](unsigned char letter) { return std::isdigit(letter) || letter == '#'; });
  return key;
}

// His hands leave the keys, or they would act on the panel. The hero may still be on his way.
void rest(const Ref<VirtualPlayer>& player) {
  if (!player) return;
  VirtualPlayer::begin(player->kind);
  player->setEnabled(false);
  ScriptHand::passFrame();
  // Either no steps or five, so that some pauses meet a standing hero and others a walking one.
  for (int steps = Random::range(0, 2) * 5; steps > 0; --steps) {
    WQUIInterface::instance->MoveToRight();
    ScriptHand::passFrame();
  }
}

}  // namespace

void Pauses::look(int moments) {
  for (int i = 0; i < moments && AnyFight::isOn(); ++i) {
    AnyFight::act();
    ScriptHand::pass(Random::range(0.f, kApart));
    // The fight may have ended during the act or the wait, so it is asked for again.
    if (AnyFight::isOn()) lookNow();
  }
}

void Pauses::lookEverywhere(int moments) {
  for (int kind = 0; kind < AnyFight::kinds(); ++kind) try {
      m_fight = AnyFight::enter(kind);
      look(moments);
      AnyFight::leave();
      fmt::print("{}: {} pauses, {} findings\n", m_fight, m_moments, m_findings.size());
      std::fflush(stdout);
    } catch (const std::exception& error) {
      // A fight that throws becomes a finding as well, and the next kind still gets its turn. The
      // printed numbers are totals over the kinds so far.
      note(error.what(), m_fight);
      AnyFight::leave();
    }
}

void Pauses::lookNow() {
  Ref<VirtualPlayer> player = VirtualPlayer::instance;
  rest(player);
  // Taken after rest and before the copies part, so both describe their changes against the same
  // state. The reason is drawn here too, or each copy might pause in another way.
  SceneLook before = SceneLook::take();
  const Reason& reason = kReasons[Random::range(0, int(std::size(kReasons)))];
  std::vector<std::string> told = WhatIf::play(
      {[&] { return seenAfter(reason, kLong, before); }, [&] { return seenAfter(reason, kBrief, before); }});
  if (player) player->setEnabled(true);
  if (told[0].empty()) return;  // nobody can pause now
  ++m_moments;
  m_reason = reason.name;
  compare(before, told[0], told[1]);
}

void Pauses::compare(const SceneLook& before, const std::string& paused, const std::string& other) {
  std::vector<std::string> seen = looksIn(paused), expected = looksIn(other);
  // In the pause nothing at all may change, so the expectation is empty. Part 0 is the pause
  // itself, and part i belongs to kLooks[i - 1].
  compare("in the pause", before, SceneLook::readChanges(seen[0]), {});
  for (std::size_t i = 1; i < seen.size(); ++i) {
    std::string when = fmt::format("{} s later", kLooks[i - 1]);
    bool isSame = compare(when, before, SceneLook::readChanges(seen[i]), SceneLook::readChanges(expected[i]));
    if (!isSame) return;  // what differs from then on may follow from it
  }
}

bool Pauses::compare(const std::string& when, const SceneLook& before, const SceneLook::Values& seen,
                     const SceneLook::Values& expected) {
  // The copies tell only what changed. For any other key the value from before still holds, so a
  // change in just one copy is compared with the old value.
  auto valueIn = [&before](const SceneLook::Values& changes, const std::string& key) {
    auto changed = changes.find(key);
    return changed == changes.end() ? before.valueOf(key) : changed->second;
  };
  bool isSame = true;
  auto check = [&](const std::string& key) {
    if (!belongsToFight(key)) return;
    // If the object above exists in only one copy, its parts are skipped: a missing enemy gives
    // one finding instead of one for each component.
    bool isWhollyMissing = valueIn(seen, above(key)).empty() != valueIn(expected, above(key)).empty();
    if (isWhollyMissing && above(key) != key) return;  // that object is told of already
    auto [name, values] = SceneLook::difference(valueIn(seen, key), valueIn(expected, key));
    if (name.empty()) return;
    note(fmt::format("{}: {} {}", when, kindOf(key), name), values);
    isSame = false;
  };
  for (const auto& [key, value] : seen) check(key);
  // Keys that changed only in the brief copy matter too: there something went on that the long
  // pause held up.
  for (const auto& [key, value] : expected)
    if (!seen.contains(key)) check(key);
  return isSame;
}

void Pauses::note(const std::string& kind, const std::string& example) {
  Finding& finding = m_findings[kind];
  // Only the first example is kept, with its fight and reason; later ones just raise the count.
  if (++finding.times == 1) finding.example = m_fight + " " + m_reason + " " + example;
}

std::string Pauses::findings() const {
  std::vector<std::pair<int, std::string>> lines;
  for (const auto& [kind, finding] : m_findings)
    lines.emplace_back(-finding.times, fmt::format("\n  {} x {}: {}", finding.times, kind, finding.example));
  std::ranges::sort(lines);
  std::string told;
  for (const auto& [order, line] : lines) told += line;
  return told;
}

namespace {

const PlayCommand pauses("pauses", [](PlayLine& line) {
  Pauses pauses;
  // peek leaves the word in the line, so a plain number is still there for integer to read.
  bool isEverywhere = line.peek() == "everywhere";
  if (isEverywhere) line.word();
  isEverywhere ? pauses.lookEverywhere(line.integer()) : pauses.look(line.integer());
  if (std::string found = pauses.findings(); !found.empty()) throw std::runtime_error(found);
});

}  // namespace
