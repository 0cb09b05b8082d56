/*
 * Gives the duel's skill buttons their skills and passes their use on to the game.
 * `PKGameRunSkillUI::init` looks up one skill from the role's PK list and one that the player has
 * chosen, either of which may be null; a button without a skill is not usable. `fire` asks the
 * game first and starts the recovery only when the attack was accepted, so a refused press costs
 * nothing.
 */
#include "ui/pk/fight/PKGameRunSkillUI.h"

#include "core/log/OstrunLog.h"
#include "engine/animation/Motion.h"
#include "engine/scene/Class.h"
#include "ui/flow/doors/WQUIInterface.h"
#include "ui/gear/roles/RoleManager.h"
#include "ui/gear/skills/SkillConfig.h"
#include "ui/gear/skills/SkillManager.h"
#include "ui/pk/lobby/PKRecordUserSkill.h"
#include "ui/shell/tips/Refusal.h"

const Class PKGameRunSkillButton::description =
    Class::of<PKGameRunSkillButton, GameRunSkillButton>("PKGameRunSkillButton");

const Class PKGameRunSkillUI::description =
    Class::of<PKGameRunSkillUI>("PKGameRunSkillUI")
        .FIELDS(PKGameRunSkillUI, m_listSkillButton, pkSkillSelfButton, pkSkillSpecialButton,
                m_objectButtonGuid, m_FdurationGuid);

// --- a button

void PKGameRunSkillButton::OnClickSkill() {
  // A press during recovery is only logged, while a refusal by the game goes to the player.
  if (!isReady()) return OstrunLog::Log("技能正在恢复中！");
  if (!fire()) GameHelper::refuse("暂时不可用!");
}

bool PKGameRunSkillButton::fire() {
  UIInterface& game = *WQUIInterface::instance->mInf;
  // The button with number 0 names its skill to the game. The other asks for the role's special
  // attack, and its `m_skill` serves only for the recovery time below.
  if (!(m_index == 0 ? game.UseSkill(m_skill, 0) : game.roleReleaseSpecialAttack())) return false;
  coolDown(m_skill->cdTime());
  return true;
}

// --- all of them

// An update can bring a role without any.
static std::shared_ptr<SkillConfig> skillAt(const std::vector<int>& skills, int place) {
  // A place past the end gives null: with one skill in the list, place 0 finds it and place 1 does
  // not.
  return place < std::ssize(skills) ? SkillManager::instance->getSkillAttrsBySkillID(skills[place]) : nullptr;
}

std::shared_ptr<SkillConfig> PKGameRunSkillUI::s_pkSkillSelfButton() {
  return skillAt(RoleManager::instance->fighting()->pkSkillInfoIds, 0);
}

std::shared_ptr<SkillConfig> PKGameRunSkillUI::s_pkSkillSpecialButton() {
  auto role = RoleManager::instance->fighting();
  // In spite of its name, `GetRoleSkillID` gives a place in `skillInfoIds` here, not the ID of a
  // skill. It is kept per role, by `showIndex`.
  return skillAt(role->skillInfoIds, PKRecordUserSkill::GetRoleSkillID(role->showIndex));
}

void PKGameRunSkillUI::init() {
  ShowButtonSkill(true);
  pkSkillSelfButton->init(s_pkSkillSelfButton());
  pkSkillSpecialButton->init(s_pkSkillSpecialButton());
}

void PKGameRunSkillUI::ShowButtonSkill(bool isShowButton) {
  for (const Ref<Object>& button : m_listSkillButton) button->setActive(isShowButton);
}

void PKGameRunSkillUI::ShowGuid(const Callback<>& callback) {
  // The list must not be empty, as `front` needs a first button.
  Object& button = *m_listSkillButton.front();
  button.setActive(true);
  // The button's own position is the goal, and the flight starts from the guide object, so it ends
  // where the layout put it. `callback` runs on arrival.
  Motion::move(button, button.localPosition(), m_FdurationGuid)
      .from(m_objectButtonGuid->localPosition())
      .onDone(*this, [callback] { callback(); });
}

bool PKGameRunSkillUI::useSkill() {
  auto use = [](const Ref<PKGameRunSkillButton>& button) {
    // A hidden button is passed over, so what `ShowButtonSkill` has taken away cannot be used by
    // key either.
    return button->object().isActive() && button->OnIptvSkill();
  };
  // The role's own skill has precedence; the chosen one is tried only if that did not go off.
  return use(pkSkillSelfButton) || use(pkSkillSpecialButton);
}
