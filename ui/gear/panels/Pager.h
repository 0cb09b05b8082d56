// Turns the pages of a panel, round and round: by arrows, by a finger that is drawn across the panel, and by a button for each
// page. It lies beside the class of the panel.
//
//   <Pager m_positionPoint="Dots" m_listPage="Pages/Page"/>
//   <button sprite="Next" clicked="Next"/>
//
//   pager.init(3, 5);                                  // the third of five
//   pager.init(3, WingManger::instance->pages());      // the same, but an update may have left some out
//   pager.turned = {*this, &SkillUI::Refresh};
#pragma once

#include "engine/base/Callback.h"
#include "engine/scene/Object.h"

class PageButton;
class TweenAnimation;
class UIPositionPoint;

class Pager final : public Component {
 public:
  static const Class description;

  // Set by the layout, where they are wanted.
  Ref<UIPositionPoint> m_positionPoint;
  std::vector<Ref<PageButton>> m_listPage;          // the first one; the others are copies
  std::vector<Ref<TweenAnimation>> m_listPosition;  // begin anew on each page

  // Without a sound. Where there is no such page, it is the next one, and after the last the first. The page before the first, 0, is
  // the last.
  void init(int page, std::vector<int> pages);
  void init(int page, int count);  // from 1 on
  // After an update: stays on the page, if that is still there. True when another one is shown now.
  bool renew(std::vector<int> pages);

  int page() const { return m_page; }  // its number; 0 when there is none
  int count() const { return int(m_pages.size()); }
  const std::vector<int>& pages() const { return m_pages; }

  void turnTo(int page);
  void Next();
  void Previous();
  Callback<> turned;

  void onCreated() override;

 private:
  int place() const;  // of the page among all of them, from 0 on
  void turnBy(int way);
  void show();

  std::vector<int> m_pages;
  int m_page = 0;
};
