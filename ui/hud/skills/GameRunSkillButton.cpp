#include "ui/hud/skills/GameRunSkillButton.h"

#include "core/data/GameDataManager.h"
#include "engine/animation/TweenAnimation.h"
#include "engine/base/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "services/logs/ButtonLog.h"
#include "ui/flow/WQUIInterface.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shop/pay/PayFlow.h"

const Class GameRunSkillButton::description =
    Class::of<GameRunSkillButton>("GameRunSkillButton")
        .field("m_index", &GameRunSkillButton::m_index)
        .field("m_imageCD", &GameRunSkillButton::m_imageCD)
        .field("m_imageIcon", &GameRunSkillButton::m_imageIcon)
        .field("m_textCD", &GameRunSkillButton::m_textCD)
        .field("m_tweenAniamtion", &GameRunSkillButton::m_tweenAniamtion)
        .field("m_objectActive", &GameRunSkillButton::m_objectActive)
        .field("m_objectOnce", &GameRunSkillButton::m_objectOnce)
        .field("m_objectLoop", &GameRunSkillButton::m_objectLoop)
        .field("m_FloopDelay", &GameRunSkillButton::m_FloopDelay)
        .operation("OnClickSkill", &GameRunSkillButton::OnClickSkill);

void GameRunSkillButton::init(const std::shared_ptr<SkillConfig>& skill) {
  m_skill = skill;
  m_time = 0;
  m_objectOnce->setActive(false);
  if (!object().isActive()) return;
  m_looping.start(*this, &GameRunSkillButton::playLoop);
  Refresh();
}

bool GameRunSkillButton::isGet() const {
  return m_skill && m_skill->isGet();
}

// --- pressed

void GameRunSkillButton::OnClickSkill() {
  if (m_index > 0)
    Sdk::DebugLog::SendButtonLog(
        PageID::游戏界面, m_index == 1 ? ButtonID::游戏界面_第二技能按钮 : ButtonID::游戏界面_第三技能按钮,
        "");
  if (GameRunUI::instance->m_skillUI->isLocked()) return;
  if (!m_skill) return GameHelper::ShowNotOpen();
  if (!isGet()) return GameRunSkillUI::offer(m_skill, {*this, &GameRunSkillButton::OnClickSkill});
  if (isReady() && !fire()) UIManager::instance->showAlertTip("暂时不可用");
}

bool GameRunSkillButton::fire() {
  GameRunSkillUI& bar = *GameRunUI::instance->m_skillUI;
  if (bar.isLocked() || !WQUIInterface::instance->mInf->UseSkill(m_skill, m_index)) return false;
  bar.showSkill(m_skill->gameSkillIcon, m_skill->skillName, m_skill->gameTypeUI);
  // The player learns on the first level, and may try again at once.
  bool isLesson = m_index == 0 && GameRunUI::s_levelMessage()->levelID == 1 &&
                  GameDataManager::getVali(G_DataType::Tutorial) == 1;
  coolDown(isLesson ? 0 : m_skill->cdTime());
  m_objectLoop->setActive(false);
  m_objectOnce->setActive(false);
  return true;
}

// --- the waiting time

void GameRunSkillButton::coolDown(float seconds) {
  m_time = seconds;
  m_looping.stop();
  Refresh();
}

void GameRunSkillButton::onFrame() {
  if (m_time <= 0 || !WQUIInterface::instance->mInf->IsGameRunState()) return;
  m_time = std::max(0.f, m_time - Clock::delta());
  if (m_time == 0) {
    if (m_tweenAniamtion) m_tweenAniamtion->restart();
    playOnce();
  }
  RefreshProgressCD();
  RefreshTextCD();
}

void GameRunSkillButton::playOnce() {
  m_objectOnce->setActive(false);
  m_objectOnce->setActive(true);
  m_looping.start(*this, &GameRunSkillButton::playLoop);
}

Routine GameRunSkillButton::playLoop() {
  co_await seconds(m_FloopDelay);
  m_objectLoop->setActive(isUsable());
}

// --- what it shows

void GameRunSkillButton::Refresh() {
  RefreshProgressCD();
  RefreshTextCD();
  if (m_imageIcon) GameHelper::SetSpriteCustom(*m_imageIcon, m_skill ? m_skill->highSkillName : "");
}

void GameRunSkillButton::RefreshProgressCD() {
  m_imageCD->setFillAmount(!m_skill ? 0 : !isUsable() ? 1 : m_time / m_skill->cdTime());
  if (m_objectActive) m_objectActive->setActive(m_time <= 0 && isUsable());
}

void GameRunSkillButton::RefreshTextCD() {
  if (m_textCD) m_textCD->setText(m_time > 0 ? fmt::format("{:.1f}", m_time) : "");
}
