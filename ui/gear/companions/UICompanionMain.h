// All companions, a page for each. The player buys them here, makes them stronger and chooses the three who go along.
#pragma once

#include "ui/gear/companions/CompanionConfig.h"
#include "ui/gear/panels/GearPage.h"

class CompanionUpDown;
class Image;
class Text;
class TweenAnimation;
class UICompanionBottomButton;
class UICompanionCard;
class UINumber;

class UICompanionMain final : public GearPage {
 public:
  static const Class description;
  static constexpr const char* Name = "UICompanionMain";

  static void Show();

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  int firstPage() const override;  // somebody whom the player lacks
  std::string iconOf(int page) const override;
  void Refresh(bool isModel) override;

  void OnClickCarry();
  void OnClickCompanionButton(int slot);  // shows who is there, or sends there who is shown
  void OnClickCompanion0() { OnClickCompanionButton(0); }
  void OnClickCompanion1() { OnClickCompanionButton(1); }
  void OnClickCompanion2() { OnClickCompanionButton(2); }
  void OnClickPackage();
  void RefreshCompanionBattle();  // takes him along while there is a place left

  // Set by the layout.
  Ref<UICompanionCard> m_card, m_cardPrevious;  // the latter of the one shown before
  Ref<Object> m_buttonCarry;
  Ref<Text> m_textCarry;
  std::string m_stringCarry = "携 带", m_stringCarrryNot = "休 息";
  std::vector<Ref<UICompanionBottomButton>> m_listCompanionButton;
  std::vector<Ref<TweenAnimation>> m_listTweenAnimationButton;  // hint at an empty place
  Ref<UINumber> m_number;                                       // the power of those who go along
  Ref<TweenAnimation> m_animatorNumber;
  Ref<CompanionUpDown> m_up, m_down;
  std::vector<Ref<Text>> m_listTextProperty;  // both bonuses now, and both on the next level
  std::vector<Ref<Text>> m_listTextPropertyName;
  Ref<Text> m_textInfo, m_textSkill;
  Ref<Image> m_imageSkill;
  std::vector<Ref<TweenAnimation>> m_listAnimator;  // begin anew on each page
  Ref<TweenAnimation> m_animatorLock;               // opens the lock

  void onEnabled() override;

 protected:
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;
  void OnItemCountChangeEvent(const ItemCountChangeEvent& evt) override;

 private:
  std::shared_ptr<CompanionConfig> companion() const;
  void RefreshCard(bool isAnimator);
  void RefreshCarried();
  void RefreshSkill();
  void RefreshProperty();
  void RefreshButtonTween();
  void carriedChanged();
  void showUpDownAnimator();
  void carryAt(int slot, int itemID);

  int m_indexPrevious = 0;
  int m_IlastFighting = 0;
};
