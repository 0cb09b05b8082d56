/*
 * Binds a skill to a cooling button. A press comes through OnClickSkill, which explains some
 * refusals, and the remote control through OnIptvSkill, which only returns false; both end in
 * fire. There the game is asked first, and the banner and the wait follow only if it agrees.
 */
#include "ui/hud/skills/GameRunSkillButton.h"

#include "core/data/GameDataManager.h"
#include "engine/ui/Image.h"
#include "services/logs/ButtonLog.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/hud/run/GameRunUI.h"
#include "ui/hud/skills/GameRunSkillUI.h"
#include "ui/levelmode/levels/LevelRecords.h"
#include "ui/shell/sprites/ImageUtil.h"
#include "ui/shell/tips/Refusal.h"
#include "ui/shop/pay/PayFlow.h"

const Class GameRunSkillButton::description =
    Class::of<GameRunSkillButton, CoolingButton>("GameRunSkillButton")
        .field("m_index", &GameRunSkillButton::m_index);

void GameRunSkillButton::init(const std::shared_ptr<SkillConfig>& skill) {
  m_skill = skill;
  makeReady();
  if (m_imageIcon) GameHelper::SetSpriteCustom(*m_imageIcon, m_skill ? m_skill->highSkillName : "");
}

void GameRunSkillButton::follow(const std::shared_ptr<SkillConfig>& skill) {
  // The same skill keeps a wait that is still running, while another one starts ready.
  skill == m_skill ? refresh() : init(skill);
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
  // A press during the wait ends here without a word; the message is for a ready skill that the
  // game declines.
  if (isReady() && !fire()) GameHelper::refuse("暂时不可用");
}

bool GameRunSkillButton::fire() {
  GameRunSkillUI& bar = *GameRunUI::instance->m_skillUI;
  // The lock is asked again because OnIptvSkill does not pass through OnClickSkill.
  if (bar.isLocked() || !WQUIInterface::instance->mInf->UseSkill(m_skill, m_index)) return false;
  bar.showSkill(m_skill->gameSkillIcon, m_skill->skillName, m_skill->gameTypeUI);
  // The player learns on the first level, and may try again at once.
  bool isLesson = m_index == 0 && GameRunUI::s_levelMessage()->levelID == 1 &&
                  GameDataManager::getVali(G_DataType::Tutorial) == 1;
  // The button is cool when it fires, so in the lesson coolDown(0) returns at once and no wait
  // begins.
  coolDown(isLesson ? 0 : m_skill->cdTime());
  return true;
}

float GameRunSkillButton::fullTime() const {
  return m_skill->cdTime();
}
