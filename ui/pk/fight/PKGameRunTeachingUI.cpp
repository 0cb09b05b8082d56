/*
 * Runs the lessons of a duel one at a time. ShowTeaching copies the chosen lesson into m_teaching
 * and has it spoken; when the speech calls back, announce reads that same field to end the
 * lessons, bring in the roll button or point the finger. The caller asks for later lessons by
 * index.
 */
#include "ui/pk/fight/PKGameRunTeachingUI.h"

#include "engine/scene/Class.h"
#include "ui/hud/speak/UISpeak.h"
#include "ui/pk/fight/PKGameRunPanel.h"
#include "ui/pk/fight/PKGameRunSkillUI.h"
#include "ui/pk/fight/PKSkillRoll.h"
#include "ui/shell/panels/UIManager.h"

const Class PKGameRunTeachingUI::description =
    Class::of<PKGameRunTeachingUI, GameRunTeachingUI>("PKGameRunTeachingUI");

static constexpr int kWelcome = 106;  // a dialogue

void PKGameRunTeachingUI::WelcomeToGame() {
  UISpeak::Show(kWelcome, {*this, [this](bool) { ShowTeaching(0); }});
}

void PKGameRunTeachingUI::ShowTeaching(int index, const Callback<>& callBack) {
  HideFinger();
  PKGameRunPanel::instance->m_skillUI->ShowButtonSkill(true);
  m_teaching = m_listTeaching.at(index);
  // The callback is copied into the lambda, because the reference could be dead by the time the
  // speech answers.
  UISpeak::Show(m_teaching.speakID, {*this, [this, callBack](bool) { announce(callBack); }}, {}, {},
                m_teaching.soundID);
}

void PKGameRunTeachingUI::announce(const Callback<>& callBack) {
  PKGameRunSkillUI& buttons = *PKGameRunPanel::instance->m_skillUI;
  switch (m_teaching.type) {
    case TypeTeaching::None:
      UIManager::instance->showAlertTip("教学结束了！！！");
      return callBack();
    case TypeTeaching::Roll:
      buttons.ShowButtonSkill(false);
      return buttons.ShowGuid({*this, &PKGameRunTeachingUI::pointToRoll});
    default:
      RefreshFinger();
  }
}

// A quick player has rolled before the button arrives.
void PKGameRunTeachingUI::pointToRoll() {
  if (PKGameRunPanel::instance->rollButton->isReady()) RefreshFinger();
}
