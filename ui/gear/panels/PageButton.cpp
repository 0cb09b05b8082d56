/*
 * Draws the button of one page and, when pressed, asks the Pager above it to turn to the page
 * number that show stored last.
 */
#include "ui/gear/panels/PageButton.h"

#include "engine/scene/Class.h"
#include "engine/ui/Text.h"
#include "ui/gear/panels/Pager.h"

const Class PageButton::description =
    Class::of<PageButton>("PageButton")
        .FIELDS(PageButton, m_icon, m_name, m_select)
        .operation("OnClickBtn", &PageButton::OnClickBtn);

void PageButton::init(const std::string& icon, const std::string& name) {
  if (m_icon) m_icon->setSprite(Sprites::find(icon));
  if (m_name) m_name->setText(name);
}

void PageButton::show(int page, int shown) {
  // This is a page number, as turnTo expects, and not a place in the list: with the pages 1, 3, 4
  // the second button keeps 3.
  m_showIndex = page;
  if (m_select) m_select->setActive(page == shown);
}

void PageButton::OnClickBtn() {
  object().getAbove<Pager>()->turnTo(m_showIndex);
}
