/*
 * Turns events of the game into a key and an index for `MusicPlayer`, and adds what a single sound
 * lacks: music that steps back, pauses between repeats, loops that can be stopped and music that
 * starts later. The functions are static and find their state (pauses, running loops, free places
 * for coins) in `instance`, which `onCreated` sets. `silence` ends the loops along with whatever
 * the base class plays.
 */
#include "ui/audio/MusicManager.h"

#include "core/data/GameDataManager.h"
#include "core/log/OstrunLog.h"
#include "core/pools/UIBufferHelper.h"
#include "engine/base/Clock.h"
#include "engine/scene/Class.h"

// `PlayCoin` calls `Invoke_addNumberCoin` by this name, as a string, so the two must be renamed
// together.
const Class MusicManager::description =
    Class::of<MusicManager, MusicPlayer>("MusicManager")
        .OPERATIONS(MusicManager, Invoke_addNumberCoin, test_findNotUse);

const Names& names(MusicManager::Human) {
  using Human = MusicManager::Human;
  static const Names table{
      {"Hurt", Human::Hurt},
      {"fuhuo", Human::fuhuo},
      {"death", Human::death},
      {"walk", Human::walk},
      {"defend", Human::defend}};
  return table;
}

namespace {

constexpr int kFirstRole = 100;             // its item
constexpr float kBetweenSpeeches = 5;       // seconds
constexpr float kMusicAfterRevival = 1.8f;  // seconds

// How far and how long the music steps back for a sound.
struct StepBack {
  float outTime, inTime, volume;
};
constexpr StepBack kForAMoment{0.2f, 0.8f, 0.2f}, kForATutorial{0.2f, 3, 0.2f}, kForAShark{0.1f, 0.2f, 0.5f},
    kForAGift{0.6f, 2, 0.3f}, kForARainbow{0.6f, 3, 0.3f};

void fade(const StepBack& how) {
  MusicManager::FadeOffAndIn(how.outTime, how.inTime, how.volume);
}

// With the music off, neither the sound is played nor the music faded.
void playOverQuietMusic(std::string_view key, const StepBack& how, int index = 0) {
  if (!MusicManager::IsMusicOn()) return;
  MusicManager::PlayOneShotUI(key, false, index);
  fade(how);
}

// Takes the place of the music.
void playInsteadOfMusic(std::string_view key) {
  if (!MusicManager::IsMusicOn()) return;
  MusicManager::PlayOneShotGame(key, true, 0);
  fade(kForAGift);
}

// Repeats a sound as long as the object that it belongs to.
class RepeatedSound : public Component {
 public:
  static const Class description;

  // The key is a `std::string` taken by value because the routine outlives the call that starts
  // it; a view could point to text that is gone. The loop has no exit of its own: destroying the
  // object ends it.
  Routine repeat(std::string key, int index, float pause) {
    while (true) {
      MusicManager::PlayOneShotUI(key, false, index);
      co_await seconds(pause);
    }
  }
};
const Class RepeatedSound::description = Class::of<RepeatedSound>("RepeatedSound");

}  // namespace

void MusicManager::onCreated() {
  instance = this;
  MusicPlayer::onCreated();
  // Only a pattern for `PlayHuman` to copy, hence inactive.
  m_Sound = Object::createInactive("Sound", object());
  m_Sound->add<AudioSource>();
}

bool MusicManager::Pause::isOver() const {
  return Clock::now() >= m_end;
}

// Stores the time at which the pause ends: begun at 10 for 2 seconds, it is over from 12 on. A new
// call replaces the old end.
void MusicManager::Pause::begin(float seconds) {
  m_end = Clock::now() + seconds;
}

void MusicManager::silence() {
  MusicPlayer::silence();
  StopHumanLoopAudio();
  StopStoneLoopAudio();
}

// Loads a table of its own, so the result does not depend on what has been played.
void MusicManager::test_findNotUse() {
  SoundTable sounds;
  sounds.load();
  for (const std::string& clip : sounds.unusedClips()) OstrunLog::Error("无用文件: " + clip);
}

// --- music

void MusicManager::PlayGameBGM() {
  music(GameDataManager::GetCurrentGameMode() == GameModel::PK赛模式 ? "PKBGM" : "GameBGM");
}

void MusicManager::PlaySlogenDelay(float duration) {
  if (instance) instance->m_menuMusic.start(*instance, &MusicManager::menuMusicLater, duration);
}

Routine MusicManager::menuMusicLater(float delay) {
  co_await seconds(delay);
  PlayMenuBGM();
}

// Plays nothing and ignores both numbers: it only cancels menu music that `PlaySlogenDelay` has
// put off.
void MusicManager::PlayerRoleSound(int, int) {
  if (instance) instance->m_menuMusic.stop();
}

// --- roles and gear

void MusicManager::PlayRoleUnlock(int role) {
  // Takes the number or the item of a role: 3 and 103 both give index 3.
  panelAlone("roleUnlock", role < kFirstRole ? role : role - kFirstRole);
}

void MusicManager::PlayRoleEnter(int roleId) {
  playOverQuietMusic("roleEnter", kForAMoment, roleId);
}

void MusicManager::PlayEquipmentSelect(int equipID) {
  OstrunLog::Log("equipID", equipID);
  panelAlone("equipmentSelect", equipID);
}

void MusicManager::PlaySelectPet(int petId) {
  if (IsMusicOn()) OstrunLog::Log("petId", petId);
  panelAlone("petSelect", petId);
}

void MusicManager::PlayUpgradeRider(int) {
  playInsteadOfMusic("riderUpgrade");
}

void MusicManager::PlayPetGift() {
  playInsteadOfMusic("petGiftClip");
}

void MusicManager::PlayGiftBag() {
  playOverQuietMusic("giftBag", kForAGift);
}

// --- the hero

void MusicManager::PalyRoleAttack(int roleIdx, int normalIdx) {
  // Roles 1 to 3 use "attack2" to "attack4"; any other number falls back to "attack1".
  int weapon = roleIdx >= 1 && roleIdx <= 3 ? roleIdx + 1 : 1;
  panelAlone(fmt::format("attack{}", weapon), normalIdx);
}

void MusicManager::PlaySkillSound(int skillID) {
  OstrunLog::Log("skillID>>>>>>>>>", skillID);
  panelAlone("skillAudio", skillID);
}

void MusicManager::PlayResurrect() {
  panel("resurrect");
  // The music of the run returns 1.8 seconds after the sound of the revival starts.
  if (instance)
    instance->m_resurrecting.start(*instance, &MusicManager::PlayResurrectDelay, kMusicAfterRevival);
}

Routine MusicManager::PlayResurrectDelay(float delay) {
  co_await seconds(delay);
  PlayBGM1();
}

// The value of `type` is the index of the clip, so the order of the enum must match the clips of
// the key. A single sound goes to the UI source; a loop gets its own copy of `m_Sound`, kept in
// `m_voices` so that it can be stopped. Loops add up until `StopHumanLoopAudio` ends them all.
void MusicManager::PlayHuman(Human type, float, bool isLoop) {
  constexpr const char* kKey = "humanAudio";
  OstrunLog::Log("Human", type);
  if (!isLoop) return panel(kKey, int(type));
  if (!IsMusicOn()) return;
  Object& voice = GameHelper::InstantiateObject(instance->m_Sound);
  AudioSource& source = *voice.get<AudioSource>();
  source.clip = getAudioClip(kKey, int(type));
  source.loop = true;
  source.play();
  instance->m_voices.push_back(voice);
}

void MusicManager::StopHumanLoopAudio() {
  if (!instance) return;
  // The list is emptied before the voices are destroyed, so a second call finds nothing to
  // destroy.
  for (const Ref<Object>& voice : std::exchange(instance->m_voices, {}))
    GameHelper::DestroyObject(voice, instance->m_Sound);
}

void MusicManager::PlayRideShark() {
  playOverQuietMusic("rideShark", kForAShark);
}

void MusicManager::PlayEnterRainbow() {
  playOverQuietMusic("enterRainbow", kForARainbow);
}

void MusicManager::PlayerScrollLeft() {
  OstrunLog::Log("PlayerScrollLeft");
  playOverQuietMusic("scrollLeft", kForAMoment);
}

void MusicManager::PlayerScrollRight() {
  OstrunLog::Log("PlayerScrollRight");
  playOverQuietMusic("scrollRight", kForAMoment);
}

void MusicManager::PlayerScrollUp() {
  OstrunLog::Log("PlayerScrollUp");
  playOverQuietMusic("scrollUp", kForAMoment);
}

void MusicManager::PlayerScrollDown() {
  OstrunLog::Log("PlayerScrollDown");
  playOverQuietMusic("scrollDown", kForAMoment);
}

void MusicManager::PlayerSound(MusicType type) {
  static const std::map<MusicType, const char*> kKeys = {
      {MusicType::StartGame, "startGame1"},
      {MusicType::ScrollLeft, "scrollLeft"},
      {MusicType::ScrollRight, "scrollRight"},
      {MusicType::ScrollUp, "scrollUp"},
      {MusicType::ScrollDown, "scrollDown"},
      {MusicType::Hurt, "hurt"},
      {MusicType::GiftBag, "giftBag"},
      {MusicType::Resurrect, "resurrect"},
      {MusicType::Die, "die"},
      {MusicType::EnterRainbow, "enterRainbow"},
  };
  OstrunLog::Log("PlayerSound");
  // `Upgrade` and `UpgradeMax` have no key here, so they are logged but not heard.
  if (auto key = kKeys.find(type); key != kKeys.end()) fight(key->second);
}

// --- enemies

void MusicManager::PlayFireBall(FireBall type, float ts) {
  constexpr const char* kKey = "fireBall";
  // Only the hurt sound has a pause, and only it goes to the game source. With `ts` 0.5, a hit at
  // 10.0 silences others until 10.5.
  if (type != FireBall::Hurt) return panel(kKey, int(type));
  if (!instance || !instance->m_fireBallHurt.isOver()) return;
  instance->m_fireBallHurt.begin(ts);
  fight(kKey);
}

// Being hurt and speaking have separate pauses, so neither holds up the other. Speech waits a
// fixed 5 seconds whatever `ts` is; other types are played without a pause.
void MusicManager::PlayPeopleMonsterFire(HumanMonster type, float ts) {
  if (!instance) return;
  if (type == HumanMonster::Hurt) {
    if (!instance->m_humanHurt.isOver()) return;
    instance->m_humanHurt.begin(ts);
  } else if (type == HumanMonster::Speak) {
    if (!instance->m_speak.isOver()) return OstrunLog::Log("isOnlyPlaySpeak", false);
    instance->m_speak.begin(kBetweenSpeeches);
  }
  fight("peopleMonsterFire", int(type));
}

// The sound that repeats belongs to an object of the scene, so it ends with the scene.
void MusicManager::PlayThing(StoneType type, float dealy, bool isLoop) {
  constexpr const char* kKey = "stoneMonster";
  if (!instance) return;
  if (type == StoneType::Hurt) {
    if (!instance->m_stoneHurt.isOver()) return;
    instance->m_stoneHurt.begin(dealy);
  } else {
    // Any sound but `Hurt` ends the repeated one first, even when it does not repeat itself, so at
    // most one loop runs. A hurt sound leaves the loop alone.
    if (instance->m_stoneSteps) instance->m_stoneSteps->destroyNow();
    if (isLoop) {
      instance->m_stoneSteps = Object::create("StoneMonsterSound");
      // One second is added to the pause: a `dealy` of 0.5 repeats the sound every 1.5 seconds.
      instance->m_stoneSteps->add<RepeatedSound>().repeat(kKey, int(type), dealy + 1);
      return;
    }
  }
  panel(kKey, int(type));
}

void MusicManager::StopStoneLoopAudio() {
  // Called even when no steps are repeating, so this affects the UI source as a whole and not just
  // the monster.
  StopUI();
  if (instance && instance->m_stoneSteps) instance->m_stoneSteps->destroyNow();
}

// --- the road

void MusicManager::PlayCoin() {
  // Each coin takes one of three places and gives it back after the length of its clip. With a
  // clip of 0.5 seconds, coins at 0, 0.1 and 0.2 are heard, one at 0.3 is dropped, and from about
  // 0.5 on there is room again.
  if (!IsMusicOn() || instance->m_numberCoin <= 0) return;
  Asset<Sound> clip = getAudioClip("coin", 0);
  // Checked before a place is taken, since without a clip there is no length after which to give
  // it back.
  if (!clip) return;
  audioGame()->playOneShot(clip);
  --instance->m_numberCoin;
  instance->callLater("Invoke_addNumberCoin", clip->length());
}

// --- the run and PK fights

void MusicManager::PlayEndTutorial() {
  playOverQuietMusic("startGame2", kForATutorial);
}

void MusicManager::PlayDefalt() {
  OstrunLog::Log("PlayDefalt");
  panel("defaultResult");
}

void MusicManager::PKUtimateSkillSound(int roleID, int soundIndex) {
  // The role is part of the key and the sound is the index: role 2 looks up "PK终结技_2".
  fight(fmt::format("PK终结技_{}", roleID), soundIndex);
}
