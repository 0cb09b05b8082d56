// Plays one of the sounds of enemies, at once or after some time. With a variable for `when` it plays each time that this is
// true, as long as the state lasts.
#include "engine/base/Clock.h"
#include "engine/base/Console.h"
#include "game/enemies/actions/EnemyAction.h"
#include "ui/audio/MusicManager.h"

namespace {

struct Loop {  // of the steps of stone men
  float pause;
  bool isOn;
};

using Human = MusicManager::HumanMonster;
using Stone = MusicManager::StoneType;
using FireBall = MusicManager::FireBall;

constexpr float kHurtPause = 0.5f, kStoneHurtPause = 1;  // seconds in which a cry is not repeated

// Sound and pause are template arguments so that each pair becomes a plain function that fits
// Voice::play. The Loop is ignored here.
template <Human sound, float pause = 0.0f>
void human(Loop) {
  MusicManager::PlayPeopleMonsterFire(sound, pause);
}
template <Stone sound, float pause = 0.0f>
void stone(Loop) {
  MusicManager::PlayThing(sound, pause, false);
}
template <FireBall sound, float pause = 0.0f>
void fireBall(Loop) {
  MusicManager::PlayFireBall(sound, pause);
}

// The names are keys that enemySoundType must match exactly, so changing one silences the graphs
// that use it. The lambdas must capture nothing, or they would not convert to function pointers.
// Only the entry for walking stone men uses the Loop.
const struct Voice {
  std::string_view name;
  void (*play)(Loop);
} kSounds[] = {
    {"宝箱碎裂音效", [](Loop) { MusicManager::PlayBoxCrunch(); }},
    {"宝箱怪交流音效", [](Loop) { MusicManager::PlayBoxMonster(); }},
    {"哇哈哈笑声", human<Human::Laughter1>},
    {"哈哈笑声", human<Human::Laughter2>},
    {"火球怪受伤", fireBall<FireBall::Hurt, kHurtPause>},
    {"火球怪攻击", fireBall<FireBall::Throw>},
    {"火球怪爆炸", fireBall<FireBall::Bomb>},
    {"石头人死亡", stone<Stone::death>},
    {"石头人行走", [](Loop loop) { MusicManager::PlayThing(Stone::Walk, loop.pause, loop.isOn); }},
    {"石头人吼叫", stone<Stone::Shouts>},
    {"石头人受伤", stone<Stone::Hurt, kStoneHurtPause>},
    {"石头人砸地", stone<Stone::Knock>},
    {"人形怪语音", human<Human::Speak>},
    {"人形怪受伤", human<Human::Hurt, kHurtPause>},
    {"人形怪喷毒", human<Human::OpenFire>},
    {"人形怪攻击", human<Human::attack>},
    {"怪物击飞", human<Human::fly>},
    {"石头人停止", [](Loop) { MusicManager::StopStoneLoopAudio(); }},
    {"激光", human<Human::Laster>},
    {"机器攻击", human<Human::MachineAttack>},
    {"机甲变身", human<Human::MachaTurns>},
    {"机甲死亡", human<Human::MachaDeath>},
    {"机甲开炮", human<Human::MachaFire>},
};

// Works in one of two ways. With a variable in `when` it ignores the delay, asks for the sound in
// each frame in which the variable is true, and does not finish by itself. Otherwise it plays
// once, on entering or when the delay has passed, and finishes.
class EnemySound : public EnemyAction {
 public:
  static const ActionClass description;

  void onPrepare() override {
    EnemyAction::onPrepare();
    // Reported here because play passes over an unknown name without a word.
    if (!voice()) Console::error("{}: there is no sound \"{}\"", owner().path(), enemySoundType.get());
  }
  void onEnter() override {
    m_passed = 0;
    if (!isWaiting() && delay <= 0) playOnce();
  }
  void onFrame() override {
    if (isWaiting()) {
      if (when) play();
      return;
    }
    m_passed += Clock::delta();
    if (m_passed >= delay) playOnce();
  }

 private:
  // What counts is whether there is a variable, not its value: a plain true in `when` still plays
  // only once.
  bool isWaiting() const { return when.variable().isFound(); }
  void playOnce() {
    play();
    // Finishes even if nothing could be played, so a missing sound does not hold up the graph.
    finish();
  }
  void play() {
    if (MusicManager::instance && voice()) voice()->play({stoneDelay, stoneLoop});
  }
  const Voice* voice() const {
    // Compares the names one by one. The result points into the static table, so it stays valid.
    auto found = std::ranges::find(kSounds, enemySoundType.get(), &Voice::name);
    return found == std::end(kSounds) ? nullptr : found;
  }

  // The default is the first entry of the table, so a new order there changes the sound of actions
  // that name none.
  Bound<std::string> enemySoundType{std::string(kSounds[0].name)};  // each kind can have a voice of its own
  Bound<float> delay, stoneDelay;
  Bound<bool> stoneLoop, when;
  float m_passed = 0;
};

const ActionClass EnemySound::description =
    ActionClass::of<EnemySound, EnemyAction>("EnemySound")
        .FIELDS(EnemySound, enemySoundType, delay, stoneLoop, stoneDelay, when);

}  // namespace
