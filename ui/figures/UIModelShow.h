// The stage behind the menus. It shows what a menu is about: a role with his pet, wings, a backpack, a gift box.
//
//   UIModelShow::Show();
//   UIModelShow::instance->init(wings->Iitem(), nullptr, false);
#pragma once

#include "core/items/Item.h"
#include "engine/animation/Motion.h"
#include "engine/base/Singleton.h"
#include "ui/figures/UIModelHelper.h"

class UIModelShow final : public Component {
 public:
  static const Class description;
  static inline Singleton<UIModelShow> instance;
  static constexpr const char* Name = "UIModelShow";

  static void Show();  // empty
  static void Hide();

  using Shown = std::shared_ptr<Item>;
  void init(const Shown& roleItem, const Shown& petItem, bool isShowWeapon);  // without the first it is empty
  void stepAside(float x, float seconds);  // the figure makes room for a panel; 0 brings it back
  void PlayTreasureAnimation(const Callback<>& callback) {
    m_model0->PlayTreasureAnimation(callback, true, true);
  }
  void PlayRoleUpgradeEffect() { m_model0->PlayRoleUpgradeEffect(); }
  void playUpgradeAnimation() { m_model0->playUpgradeAnimation(); }

  // Set by the layout: where things stand, and the podium below them.
  Ref<UIModelHelper> m_model0, m_model1;
  Vec3 m_offset0{0}, m_offset1{0};  // of a role and his pet
  Vec3 m_offsetEquipment{0}, m_offsetBackpack{0};
  Ref<Object> m_objDizuo;
  Ref<Object> m_figure;  // all that stands on the stage
  Vec3 m_roleDizuopos{0}, m_wingDizuopos{0}, m_petDizuopos{0}, m_skinDizuopos{0};
  Vec3 m_payDizuopos{0};  // in front of the offers before a run

  void onCreated() override { instance = this; }

 private:
  void playTouch(bool hasPet);
  void place(const std::string& tag, bool hasPet);

  float m_aside = 0, m_moved = 0;  // where the figure goes, and how far it is
  Motion m_moving;
};
