// Turns the pages of a panel, round and round: by arrows, by a finger that is drawn across the panel, and by a button for each
// page. It lies beside the class of the panel.
//
//   <Pager m_positionPoint="Dots" m_listPage="Pages/Page"/>
//   <button sprite="Next" clicked="Next"/>
//
//   pager.init(3, 5);                                  // the third of five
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

  void init(int page, int count);      // without a sound
  int page() const { return m_page; }  // from 1 on; 0 when there is none
  int count() const { return m_count; }

  void turnTo(int page);  // the one after the last is the first
  void Next() { turnTo(m_page + 1); }
  void Previous() { turnTo(m_page - 1); }
  Callback<> turned;

  void onCreated() override;

 private:
  void show();

  int m_page = 0, m_count = 0;
};
