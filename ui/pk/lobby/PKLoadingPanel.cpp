/*
 * Presents both fighters and then counts up the loading. onEnabled clears the state, fills in
 * portraits, names and strengths and starts enter, which waits for DelayTimeAll and sets
 * startLoading; from then on onFrame draws the number. The sounds run apart from this, in
 * playBlow, when ShowParticle is called.
 */
#include "ui/pk/lobby/PKLoadingPanel.h"

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Clock.h"
#include "engine/base/Numbers.h"
#include "engine/scene/Class.h"
#include "ui/audio/MusicManager.h"
#include "ui/flow/DataSaveManger.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/flow/scenes/PercentText.h"
#include "ui/gear/records/Progression.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/pk/lobby/OpponentPortrait.h"
#include "ui/pk/lobby/RandomSelectEnemy.h"
#include "ui/pk/ranks/ChallengeManager.h"
#include "ui/shell/panels/PanelGroups.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"

const Class PKLoadingPanel::description =
    Class::of<PKLoadingPanel>("PKLoadingPanel")
        .FIELDS(PKLoadingPanel, userFightValue, aiFightValue, userName, aiName, m_imageLeft, m_imageRight,
                jueseLeft, jueseRight, spinObj, particle, m_percent, m_percentStr, delayTime,
                delayReleaseParticle, hitSoundTime, drumSoundTime)
        .operation("ShowParticle", &PKLoadingPanel::ShowParticle);

namespace {

constexpr float kSlowly = 0.05f, kSlowEnd = 0.8f;  // how the number moves by itself

// Roles without a portrait leave their side empty.
std::string portraitOf(const std::shared_ptr<RoleAttr>& role) {
  // IDs count from ItemID::Role1, so Role1 gives UI_PK_juese1 and Role1 + 2 gives UI_PK_juese3.
  std::string sprite = role ? "UI_PK_juese" + toText(role->itemID - ItemID::Role1 + 1) : "";
  return ImageUtil::HasImage(sprite) ? sprite : "";
}

}  // namespace

void PKLoadingPanel::Show() {
  UIManager::instance->ShowPanel(Name);
}

void PKLoadingPanel::LoadFinish() {
  UIManager::instance->HidePanel(Name, true);
  GameHelper::initPoor("GAME", false);
}

float PKLoadingPanel::DelayTimeAll() {
  // A left tween with a delay of 0.5 and the default delayTime of 1 give 1.5 seconds. The panel
  // must have been created, since this reads its instance.
  return instance->jueseLeft->delay + instance->delayTime;
}

void PKLoadingPanel::onEnabled() {
  startLoading = false;
  isGameBackUI = true;
  uptime = 0;
  SetProgress(0);
  particle->setActive(false);
  spinObj->setActive(false);
  MusicManager::StopBGM();
  showFighters();
  enter();
}

void PKLoadingPanel::showFighters() {
  const RoleManager& roles = *RoleManager::instance;
  auto own = roles.fighting();
  auto opponent = roles.getRoleAttr(DataSaveManger::instance->GetVal(GameData_Type::PK_AIID));
  GameHelper::SetSpriteCustom(*m_imageLeft, portraitOf(own));
  GameHelper::SetSpriteCustom(*m_imageRight, OpponentPortrait::like(portraitOf(opponent)));
  userName->setText(ChallengeManager::NickName);
  aiName->setText(ChallengeManager::EnemyNickName);
  if (own) userFightValue->setText(toText(own->getFightingValueDataByLevel(GameHelper::getLevel(*own))));
  // The strength comes from RandomSelectEnemy, not from the role whose portrait is shown; if it is
  // null the text stays as it was.
  if (auto strength = RandomSelectEnemy::instance->enemyStrength)
    aiFightValue->setText(toText(strength->getFightingValueDataByLevel(ChallengeManager::AILevel)));
}

Routine PKLoadingPanel::enter() {
  jueseLeft->restart();
  jueseRight->restart();
  co_await seconds(DelayTimeAll());
  startLoading = true;
  spinObj->setActive(true);
}

void PKLoadingPanel::ShowParticle() {
  playBlow();
}

Routine PKLoadingPanel::playBlow() {
  // With the default times the particle and the first sound come at once, the second sound at 0.5
  // and the third at 1 second.
  co_await seconds(delayReleaseParticle);
  MusicManager::PKLoading1();
  particle->setActive(true);
  co_await seconds(hitSoundTime);
  MusicManager::PKLoading2();
  co_await seconds(drumSoundTime);
  MusicManager::PKLoading3();
}

void PKLoadingPanel::onFrame() {
  if (!startLoading) return;
  // The exchange gives true on the first frame after the wait and false afterwards, so that frame
  // counts the load as 0 without asking for its progress.
  float loaded = std::exchange(isGameBackUI, false) ? 0 : WQUIInterface::instance->GetLevelLoadProgress();
  // The larger value wins. When the deltas add up to 4, uptime is 0.2: a load of 0.1 shows 0.2,
  // one of 0.5 shows 0.5. By itself the number stops near 0.8, and the rest must come from the
  // load.
  float shown = clamp01(std::max(uptime, loaded));
  if (uptime < kSlowEnd) uptime += kSlowly * Clock::delta();
  SetProgress(shown);
}

void PKLoadingPanel::SetProgress(float p) {
  m_percent->setText(percentText(m_percentStr, p));
}
