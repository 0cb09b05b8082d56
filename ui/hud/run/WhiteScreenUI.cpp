/*
 * Lays a covering animation over the screen, runs one callback in its middle and another at its
 * end, and then hides its panel.
 */
#include "ui/hud/run/WhiteScreenUI.h"

#include "ui/shell/panels/UIManager.h"

const Class WhiteScreenUI::description =
    Class::of<WhiteScreenUI>("WhiteScreenUI")
        .field("m_animationBlackView", &WhiteScreenUI::m_animationBlackView);

void WhiteScreenUI::Show(const Callback<>& middle, const Callback<>& end) {
  UIManager::instance->ShowPanel(Name);
  s_instance->m_animationBlackView->play(
      middle, {*s_instance, [end] {
                 // The caller goes on while the panel still stands.
                 end();
                 s_instance->close();
               }});
}

void WhiteScreenUI::close() {
  UIManager::instance->HidePanel(Name);
}
