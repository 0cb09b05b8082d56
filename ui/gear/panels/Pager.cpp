/*
 * Holds a list of page numbers and the one that is shown. Next, Previous and the page buttons all
 * end in turnTo, which lets init choose the page and then fires turned last, so that listeners
 * already find the new number. init alone does not fire it, and panels use it to set the pages.
 */
#include "ui/gear/panels/Pager.h"

#include <numeric>

#include "core/log/OstrunLog.h"
#include "engine/animation/TweenAnimation.h"
#include "ui/audio/MusicManager.h"
#include "ui/gear/panels/PageButton.h"
#include "ui/gear/weapons/FightAddManger.h"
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

void Pager::init(int page, std::vector<int> pages) {
  m_pages = std::move(pages);
  // The search needs the numbers in ascending order. With the pages 1, 3, 4 a request for 2 gives
  // 3, one for 5 gives 1 and one for 0 gives 4.
  auto next = std::ranges::lower_bound(m_pages, page);
  m_page = m_pages.empty() ? 0 : page < 1 ? m_pages.back() : next == m_pages.end() ? m_pages.front() : *next;
  if (!m_listPage.empty()) showCells(m_listPage, count());
  show();
}

void Pager::init(int page, int count) {
  // A negative count is taken as 0 and leaves no pages; a count of 3 gives 1, 2, 3.
  std::vector<int> pages(std::max(count, 0));
  std::iota(pages.begin(), pages.end(), 1);
  init(page, std::move(pages));
}

bool Pager::renew(std::vector<int> pages) {
  int before = m_page;
  if (pages != m_pages) init(m_page, std::move(pages));
  return m_page != before;
}

int Pager::place() const {
  return int(std::ranges::find(m_pages, m_page) - m_pages.begin());
}

void Pager::turnTo(int page) {
  int before = m_page;
  init(page, m_pages);
  // With a single page the arrows lead back to the same one, and nothing is played or fired.
  if (m_page == before) return;
  MusicManager::PlayChangePage();
  FightAddManger::Hide();
  for (const auto& motion : m_listPosition) motion->restart();
  turned();
}

void Pager::Next() {
  OstrunLog::Log("OnClickNext");
  turnBy(1);
}
void Pager::Previous() {
  OstrunLog::Log("OnClickPrevious");
  turnBy(-1);
}

void Pager::turnBy(int way) {
  // Adding count() keeps the sum from going below zero: from the first of three pages, (0 - 1 + 3)
  // % 3 is 2, the last. The test for an empty list also prevents a division by zero.
  if (!m_pages.empty()) turnTo(m_pages[(place() + way + count()) % count()]);
}

void Pager::show() {
  if (m_positionPoint) m_positionPoint->init(place(), count());
  for (int i = 0; i < count() && i < int(m_listPage.size()); ++i) m_listPage[i]->show(m_pages[i], m_page);
}
