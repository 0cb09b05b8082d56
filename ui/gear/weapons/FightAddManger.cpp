#include "ui/gear/weapons/FightAddManger.h"

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"
#include "ui/hud/pieces/UITextAdd.h"
#include "ui/shell/panels/FadingPicture.h"
#include "ui/shell/panels/UIManager.h"

const Class FightAddManger::description =
    Class::of<FightAddManger>("FightAddManger").field("m_textAdd", &FightAddManger::m_textAdd);

void FightAddManger::onCreated() {
  instance = this;
  UIManager::instance->PanelEvent.add(*this, [](const std::string&, bool isShown, const UIManager::Panels&) {
    if (isShown) Hide();
  });
}
void FightAddManger::onDestroyed() {
  UIManager::instance->PanelEvent.remove(*this);
}

void FightAddManger::Hide() {
  if (!instance || !instance->m_textAdd->object().isActive()) return;
  FadingPicture::of(instance->m_textAdd->object());
  instance->m_textAdd->object().setActive(false);
}

// The next thing may have less power than the one that the number still tells of. It rises all the same.
void FightAddManger::UpFightValue(int number) {
  m_textAdd->m_isFromZero = number < std::exchange(m_last, number);
  m_textAdd->object().setActive(true);
  m_textAdd->init(number);
}
