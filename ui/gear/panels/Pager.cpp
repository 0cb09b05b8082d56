#include "ui/gear/panels/Pager.h"

#include "engine/animation/TweenAnimation.h"
#include "ui/audio/MusicManager.h"
#include "ui/gear/panels/PageButton.h"
#include "ui/shell/remote/TouchListener.h"
#include "ui/shell/widgets/Cells.h"
#include "ui/shell/widgets/UIPositionPoint.h"

const Class Pager::description =
    Class::of<Pager>("Pager")
        .FIELDS(Pager, m_positionPoint, m_listPage, m_listPosition)
        .OPERATIONS(Pager, Next, Previous, turnTo);

void Pager::onCreated() {
  GameHelper::addTouchListener(*this, {*this, &Pager::Previous}, {*this, &Pager::Next});
}

void Pager::init(int page, int count) {
  m_count = std::max(count, 0);
  m_page = m_count == 0 ? 0 : ((page - 1) % m_count + m_count) % m_count + 1;
  if (!m_listPage.empty()) showCells(m_listPage, m_count);
  show();
}

void Pager::turnTo(int page) {
  int before = m_page;
  init(page, m_count);
  if (m_page == before) return;
  MusicManager::PlayChangePage();
  for (const auto& motion : m_listPosition) motion->restart();
  turned();
}

void Pager::show() {
  if (m_positionPoint) m_positionPoint->init(m_page - 1, m_count);
  for (int i = 0; i < m_count && i < int(m_listPage.size()); ++i) m_listPage[i]->show(i + 1, m_page);
}
