/*
 * Runs one duel of the scene as a coroutine: both fighters are set up, play their opening, and may
 * act once the start flag is set. From then on isOn() holds until somebody has won or the time is
 * over, and the fighters ask it before they steer. While the game runs, watchSides works out in
 * each frame the stretch of road that can be seen, to which fighters and pets are held, and the
 * limits of the camera. decide closes the duel, and the end of the slow motion lets the winner
 * celebrate.
 */
#include "game/pk/Duel.h"

#include "core/events/GameEventDispatcher.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/scene/Class.h"
#include "game/hero/camera/CameraFollow.h"
#include "game/hero/control/PlayerControl.h"
#include "game/pets/PetControl.h"
#include "game/pk/HeroFighter.h"
#include "game/pk/PKAIControl.h"
#include "game/pk/PKAIGroupManager.h"
#include "game/pk/PKAudience.h"
#include "game/pk/PKTutorial.h"
#include "game/run/control/GameControl.h"
#include "game/run/control/Master.h"
#include "game/skills/SkillManage.h"
#include "ui/audio/MusicManager.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/pk/fight/PKResultPanel.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/pk/ranks/RankLevelManager.h"
#include "ui/shell/ads/Videos.h"
#include "ui/shell/panels/ScreenHelper.h"

const Class Duel::description =
    Class::of<Duel>("Duel").FIELDS(Duel, player, enemy, leftEnd, rightEnd, pkStartCameraObj);

namespace {

constexpr float kAtEdge = 0.1f;  // so near to the edge of the picture a fighter is pressed against it
constexpr float kMargin = 1.5f;  // metres beside the stage are in the picture, for whoever falls at its end

}  // namespace

Fighter& Duel::hero() const {
  return *player;
}
Fighter& Duel::opponent() const {
  return *enemy;
}
Fighter& Duel::otherOf(const Fighter& one) const {
  return &one == player.get() ? opponent() : hero();
}

// --- its course

void Duel::begin() {
  player->init();
  enemy->init();
  if (PKAIGroupManager::instance && *ChallengeManager::EnemyRank)
    if (auto row = PKAIGroupManager::instance->GetPKAIConfig(int((*ChallengeManager::EnemyRank)->rankEnum)))
      enemy->SetConfig(*row);
  CameraFollow::instance->opponent = enemy->object();
  run();
}

Routine Duel::run() {
  co_await until(Master::IsGameRun);
  player->takeGear();
  for (Fighter* fighter : {&hero(), &opponent()}) {
    fighter->showPet(false);
    fighter->showCircle(false);
  }
  // Fighters are held between the two sides, so these must be known before the opening moves
  // anybody.
  watchSides();
  if (pkStartCameraObj) pkStartCameraObj->setActive(true);
  for (Fighter* fighter : {&hero(), &opponent()}) fighter->open();
  // Not awaited: the last of its sounds starts after 1.8 seconds, and the opening does not wait
  // for it.
  playOpeningSounds();
  co_await until([this] {
    return hero().curState() != ActionState::PKStart && opponent().curState() != ActionState::PKStart;
  });
  if (pkStartCameraObj) pkStartCameraObj->setActive(false);
  // Where isGame() is false no panel is shown, so the duel starts at once, without countdown,
  // delay or lesson.
  if (!GameHelper::isGame()) co_return StartPKGame();
  PKGameRunPanel::Show();
  PKGameRunPanel::instance->ContinueCountDown();
  GameControl::instance->isStopPKAISkill = PKGameRunPanel::IsTutorialChallenge();
  if (GameHelper::HasAdType(PushType::Video)) PKGameRunPanel::instance->ShowPropButtons();
  co_await seconds(PKGameRunPanel::instance->delayAttackTime());
  co_await until(Master::IsGameRun);  // nobody teaches over a pause
  StartPKGame();
  PKTutorial::instance->InitPKModeTutorial();
}

Routine Duel::playOpeningSounds() {
  if (!MusicManager::instance) co_return;
  MusicManager::PKOpeningSound(0);
  co_await seconds(0.6f);
  MusicManager::PKOpeningSound(1);
  co_await seconds(1.2f);
  MusicManager::PKOpeningSound(2);
}

bool Duel::isOn() const {
  bool isTimeOver = PKGameRunPanel::instance && PKGameRunPanel::instance->isTimeOver();
  return m_isPKStartGame && !isDecided() && !isTimeOver;
}
bool Duel::isDecided() const {
  return GameControl::instance->PKEND;
}
bool Duel::isSlow() const {
  return CameraFollow::instance->isPKEndCameraEffectPlaying;
}

void Duel::decide(Fighter& winner) {
  // Only the first call counts, so a second deadly blow cannot make the other one a winner as
  // well.
  if (isDecided()) return;
  winner.hasWin = true;
  GameControl::instance->PKEND = true;
  GameControl::instance->StartSlow();
  for (Fighter* fighter : {&hero(), &opponent()}) fighter->showCircle(false);
  if (GameHelper::isGame()) PKGameRunPanel::Hide();
}

// A winner whom a hit has thrown comes down first, and gets up.
void Duel::onSlowMotionOver() const {
  SkillManage::instance->ClearSkill();
  // A winner who is still hurt is left alone here. Fighter::updateFree brings him to PKWin once he
  // stands again and the slow motion is over.
  for (Fighter* fighter : {&hero(), &opponent()})
    if (fighter->hasWin && !fighter->isOnFinisherStage() && !fighter->isHurt())
      fighter->SetState(ActionState::PKWin);
}

void Duel::showResult() const {
  if (GameHelper::isGame()) PKResultPanel::Show();
}

void Duel::cheer(const Fighter& thrown) {
  auto motion = &thrown == &hero() ? PKAudienceEvent::失望 : PKAudienceEvent::欢呼;
  GameEventDispatcher::dispatcherEvent(*this, PKAudienceEvent(motion));
}

void Duel::setPaused(bool isPaused) const {
  // Pausing reaches the animators through the model, which a fighter lacks before he is prepared.
  for (Fighter* fighter : {&hero(), &opponent()})
    if (fighter->model) fighter->setPaused(isPaused);
}

// --- the picture

void Duel::onFrame() {
  if (Master::IsGameRun() && CameraFollow::instance->opponent) watchSides();
}

// The camera films their middle. But when one of them is pressed against an edge of the picture, the other cannot push him out of it
// by walking away.
void Duel::watchSides() {
  CameraFollow& cameras = *CameraFollow::instance;
  float leftSide = cameras.leftScreenSide, rightSide = cameras.rightScreenSide;
  m_left = std::max(leftSide, leftEnd);
  m_right = std::min(rightSide, rightEnd);
  float half = (rightSide - leftSide) / 2, middle = cameras.tr->position().z;
  // Keeps the picture within the stage and its margin. With ends at -9 and 9 and a picture 10
  // wide, half is 5 and the middle may go from -5.5 to 5.5. A picture 24 wide would give 1.5 and
  // -1.5, so both become 0 and the camera rests there.
  float from = std::min(leftEnd - kMargin + half, 0.f), to = std::max(rightEnd + kMargin - half, 0.f);
  const Fighter& left = hero().place() < opponent().place() ? hero() : opponent();
  const Fighter& right = otherOf(left);
  bool isLeftPressed = left.place() - left.sideOffset - leftSide <= kAtEdge;
  bool isRightPressed = rightSide - right.place() - right.sideOffset <= kAtEdge;
  // The limit on the far side moves to the present middle: with the left one pressed, the camera
  // may still go left but no further right. With both pressed neither limit moves.
  if (isLeftPressed != isRightPressed) (isLeftPressed ? to : from) = middle;
  // The present middle may lie beyond the other limit. Then from gives way, so that the two never
  // change their order.
  cameras.SetCameraLimited(std::min(from, to), to);
}

void Duel::onLateFrame() {
  for (Fighter* fighter : {&hero(), &opponent()})
    if (fighter->pet && fighter->pet->object().isActive()) fighter->pet->SetPetLimited(m_left, m_right);
}
