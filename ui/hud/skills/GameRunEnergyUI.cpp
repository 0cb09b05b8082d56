/*
 * Gathers energy up to m_energyMax and spends all of it on one skill of the role. AddEnergyPoint
 * sends out sparks that pay in through addEnergy, and use empties the bar; both ways end in set.
 * There m_energy changes at once while the gauge may take its time, so the skill can be ready a
 * moment before the bar looks full.
 */
#include "ui/hud/skills/GameRunEnergyUI.h"

#include "engine/animation/TweenAnimation.h"
#include "engine/base/Clock.h"
#include "engine/base/Random.h"
#include "engine/scene/Class.h"
#include "services/logs/ButtonLog.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/hud/pieces/Gauge.h"
#include "ui/hud/pieces/PopUps.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunEnergyPoint.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/shell/panels/ScreenHelper.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/pay/PayFlow.h"

const Class GameRunEnergyUI::description =
    Class::of<GameRunEnergyUI>("GameRunEnergyUI")
        .FIELDS(GameRunEnergyUI, m_energyMax, m_sliderEnergy, m_point, m_listObjectEnergyFill,
                m_listFullAnimation, m_Fdelay, m_FdurationSkill, m_FdurationEnergy, m_objectHand,
                m_objectEnergyTips, m_FdurationShowTips, m_stringEnergyNotEnough)
        .operation("OnClickEnergy", &GameRunEnergyUI::OnClickEnergy);

namespace {

constexpr std::size_t kEnergySkill = 3;  // among the role's skills
constexpr int kButton = 4;

const std::vector<Vec3> kArc{{0.15f, -0.5f, 0}};  // a spark jumps up before it falls into the bar

}  // namespace

void GameRunEnergyUI::init(bool refreshData) {
  SetActive(true);
  m_objectHand->setActive(!GameHelper::IsIPTV());
  m_sliderEnergy->setMaximum(m_energyMax);
  // Sparks on their way are dropped even when the energy itself is kept.
  if (m_point) GameRunEnergyPoint::clear(*m_point);
  if (!refreshData) return;
  m_objectEnergyTips->setActive(false);
  m_FdurationSkillSelf = 0;
  set(0, 0);
}

void GameRunEnergyUI::AddEnergyPoint(int minCount, int maxCount, Vec3 position) {
  // When the range is empty, as from 3 to 3, the minimum is taken and no number is drawn.
  if (isRunning()) addPoints(maxCount > minCount ? Random::range(minCount, maxCount) : minCount, position);
}

Routine GameRunEnergyUI::addPoints(int count, Vec3 position) {
  for (; count > 0; --count) {
    addPoint(position);
    co_await seconds(m_Fdelay);
  }
}

void GameRunEnergyUI::addPoint(Vec3 position) {
  // Without an original to copy, the energy is added at once instead of on arrival.
  if (!m_point) return addEnergy(1);
  PopUps::show(*m_point, object()).init(kArc, PopUps::onHud(position), object().position(), 1);
}

void GameRunEnergyUI::addEnergy(int energy) {
  set(std::min(m_energy + energy, m_energyMax), m_FdurationEnergy);
}

void GameRunEnergyUI::set(int energy, float seconds) {
  // Read before m_energy changes, so that the motions restart only on the step to full. With a
  // maximum of 30, going from 29 to 30 restarts them, from 30 to 30 leaves them alone, and any
  // value below 30 rewinds them.
  bool wasFull = isFull();
  m_energy = energy;
  seconds > 0 ? m_sliderEnergy->runTo(m_energy, seconds) : m_sliderEnergy->jumpTo(m_energy);
  showFull();
  for (const Ref<TweenAnimation>& motion : m_listFullAnimation)
    if (!isFull())
      motion->rewind();
    else if (!wasFull)
      motion->restart();
}

// When the bar has arrived there, too.
void GameRunEnergyUI::showFull() {
  bool isShownFull = m_sliderEnergy->value() >= float(m_energyMax);
  for (const Ref<Object>& decoration : m_listObjectEnergyFill) decoration->setActive(isShownFull);
}

void GameRunEnergyUI::onFrame() {
  showFull();
  m_FdurationSkillSelf = std::max(0.f, m_FdurationSkillSelf - Clock::delta());
}

Routine GameRunEnergyUI::showTips() {
  m_objectEnergyTips->setActive(true);
  co_await seconds(m_FdurationShowTips);
  m_objectEnergyTips->setActive(false);
}

std::shared_ptr<SkillConfig> GameRunEnergyUI::skillOfRole() {
  // The index counts from 0, so a role with three skills or fewer has none here.
  const auto& skills = GameRunSkillUI::s_listSkill();
  return skills.size() > kEnergySkill ? skills[kEnergySkill] : nullptr;
}

void GameRunEnergyUI::OnClickEnergy() {
  Sdk::DebugLog::SendButtonLog(PageID::游戏界面, ButtonID::游戏界面_怒气按钮, "");
  auto skill = skillOfRole();
  if (!skill) return GameHelper::ShowNotOpen();
  // The same click runs again once the skill is learned, so a full bar fires it without another
  // press.
  if (!skill->isGet()) return GameRunSkillUI::offer(skill, {*this, &GameRunEnergyUI::OnClickEnergy});
  if (!isFull()) {
    // The use has just emptied the bar, so a player who keeps pressing would otherwise be told at
    // once that energy is missing.
    if (m_FdurationSkillSelf <= 0) GameHelper::refuse(m_stringEnergyNotEnough);
  } else if (!use(skill)) {
    GameHelper::refuse("无法释放该技能");
  }
}

bool GameRunEnergyUI::OnIptvEnergy() {
  auto skill = skillOfRole();
  // The call of use stands last because it spends the energy. A failure is only returned, and the
  // player is told nothing.
  return isRunning() && isFull() && skill && skill->isGet() && use(skill);
}

bool GameRunEnergyUI::use(const std::shared_ptr<SkillConfig>& skill) {
  // When the game declines, the energy stays and no banner is shown.
  if (!WQUIInterface::instance->mInf->UseSkill(skill, kButton)) return false;
  GameRunUI::instance->m_skillUI->showSkill(skill->gameSkillIcon, skill->skillName, skill->gameTypeUI);
  m_FdurationSkillSelf = m_FdurationSkill;
  set(0, 0);
  return true;
}
