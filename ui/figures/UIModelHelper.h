// Shows an item as a figure on a panel: a role with what he wears, a pet, a weapon, a gift box. A hat or a backpack is worn by
// somebody. The figure shows what it can do, with its sound.
//
//   <object name="m_model" position="0 -150 0" rotation="0 180 0" scale="150"><UIModelHelper/></object>
//
//   m_model->init(pet->Iitem(), false, false);
//   m_model->playUpgradeAnimation();                    // when the player has paid for it
//
// What it does for each kind of item stands in one table, `kKinds` in FigureKind.cpp.
#pragma once

#include "core/events/ItemEvents.h"
#include "core/items/Item.h"
#include "engine/base/Callback.h"
#include "engine/base/Routine.h"
#include "engine/scene/Object.h"
#include "engine/scene/Template.h"
#include "ui/figures/FigureActs.h"
#include "ui/figures/PosInfo.h"

class Image;
class Text;
class UICompanionCard;
struct FigureKind;

class UIModelHelper final : public Component {
 public:
  static const Class description;

  void init(int itemID, bool isTouch);
  // None clears it. `isHightWeapon` shows a role with the weapon that comes next.
  void init(const std::shared_ptr<Item>& item, bool isTouch, bool isHightWeapon);
  void Refresh();
  Ref<Object> getModel() const { return m_model; }

  void RefreshAnimation(bool isTouch);  // it shows itself again
  void playUpgradeAnimation();
  void RefreshUpgradeAnimation(const ItemUpgradeEvent& event);
  void PlayRoleUpgradeEffect();
  void PlayEquipmentUpgradeEffect();
  void playUIStand();
  // Opens the gift box, and calls back when it is open. `isStopAnimation` then closes it again.
  void PlayTreasureAnimation(const Callback<>& opened, bool isStopAnimation, bool isParticle);

  // When a figure shows itself. The first and the last two speak to models of earlier times.
  enum View { OldRole, WhenTold, AtOnce, OldPet, OldPetStill };

  // Set by the layout. `WhenTold` waits for `RefreshAnimation`. There it is also the role shown last who wears a hat, elsewhere the
  // first one.
  int m_type = AtOnce;
  bool isHero = false;  // shows the role who fights
  bool m_isMusicUpgrade = true, m_isMusicModel = true;
  Ref<Object> m_modelParent;   // this object, unless the layout names another
  Ref<Object> m_effectParent;  // holds only effects, which vanish together with the figure
  int itemID_test = 0;         // shown as soon as the view is: for tests
  void test_modelByItemID() { init(itemID_test, false); }

  // Where figures stand: as usual; in front of the offers before a run; in duels. Without a size it is as usual.
  PosInfo rolePos, pkRolePos{0};
  PosInfo equipmentPos, payEquipmentPos{0}, pkEquipmentPos{0}, pkPayEquipmentPos{0};  // a role with a weapon
  PosInfo weaponPos;                                                                  // a weapon alone
  PosInfo wingPos, payWingPos{0}, wingModelPos{1, {0, 0.8f, 0}};
  PosInfo petPos, payPetPos{0}, skinPos, paySkinPos{0}, shipPos, packagePos;
  PosInfo hatPos{1.14f, {0, 0.02f, 0}};  // on a head with hair

  Asset<Template> roleUpgradeEffect;
  PosInfo roleUpgradePosInfo, wingUpgradePosInfo, petUpgradePosInfo, skinUpgradePosInfo, weaponUpgradePosInfo;

  // What a panel says about the item; each may be missing.
  Ref<Text> m_labelName, m_labelDescription;
  Ref<Image> m_spriteItem;  // shows the icon of what has no figure
  Ref<Image> m_spriteGrade;
  Ref<Image> m_textureBackground;
  Ref<UICompanionCard> m_companionCard;  // shows a companion in place of his figure
  std::string m_backgroundRole, m_backgroundEquipment, m_backgroundHat, m_backgroundBackpack, m_backgroundPet,
      m_backgoundCompanion, PKBackGround;  // its sprites
  Vec3 m_vec3Role{0}, m_vec3Equipment{0}, m_vec3Hat{0}, m_vec3Backpck{0}, m_vec3Pet{0}, m_vec3Companion{0};

  void onEnabled() override;
  void onDisabled() override;

 private:
  const FigureKind& kind() const;
  bool isWornBySomebody() const;
  int wearer() const;  // the item of the role
  std::shared_ptr<RoleAttr> role() const;
  ShownFigure figure() const;

  void clear();
  void build();
  void place();
  void wear();
  void playSelectSound() const;
  void onUpgraded(const ItemUpgradeEvent& event);
  void present();
  Routine UpdateAnimation();  // it does so again, or a demonstration starts on the preview stage
  void getPackage();

  std::shared_ptr<Item> m_item, m_itemOld;
  Ref<Object> m_model, m_worn, m_takenOff;
  int m_maker = 0, m_modelID = 0;  // what the model was made from
  int m_lastRoleItemID = 100;
  bool m_isTouch = false, m_isHightWeapon = false;
  bool m_isStopTreasure = false;
  Callback<> m_callback;
  RoutineSlot m_goingOn;
};
