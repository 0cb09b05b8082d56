// The panels of packages. A new package needs a row in content/data/PackageAttr.xml, a class here, a line in `showPackage` and a
// layout of its name, such as content/UI/UIPackageLucky.xml: a copy of Blocks/Package, which shows whatever is in the package.
#pragma once

#include "engine/base/Singleton.h"
#include "ui/audio/MusicManager.h"
#include "ui/shell/panels/UIManager.h"
#include "ui/shop/packages/UIPackageBasic.h"

// What each of them says about itself: its name, its package and its sound.
template <class Panel>
class PackagePanel : public UIPackageBasic {
 public:
  static inline Singleton<Panel> instance;

  static void Show(PayPosCustom payPos = PayPosCustom::None, CallBack_Void_B callback = {}) {
    constexpr int kDepth = 5500;
    if (!Panel::isSold()) return;
    UIManager::instance->ShowPanel(Panel::c_name, kDepth);
    instance->open(payPos, std::move(callback));
  }

  static bool isSold() { return true; }

  void onCreated() override { instance = static_cast<Panel*>(this); }
  // Buttons that only know its name open it, too.
  void onEnabled() override {
    UIPackageBasic::onEnabled();
    open(PayPosCustom::None, {});
    Panel::playMusic();
  }

 private:
  void open(PayPosCustom payPos, CallBack_Void_B callback) {
    init(payPos, Panel::kPackage, Panel::c_name, std::move(callback), true);
  }
};

class UIPackageRole final : public PackagePanel<UIPackageRole> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackageRole";
  static constexpr int kPackage = int(TypePackage::人物礼包);
  static void playMusic() { MusicManager::PlayPackageRole(); }

  std::vector<Ref<Object>> effects;  // their particles are as large as the screen is wide
  void onCreated() override;
};

class UIPackageWing final : public PackagePanel<UIPackageWing> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackageWing";
  static constexpr int kPackage = int(TypePackage::翅膀礼包);
  static void playMusic() { MusicManager::PlayPackageWing(); }

  void RefreshButton() override;
};

class UIPackagePet final : public PackagePanel<UIPackagePet> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackagePet";
  static constexpr int kPackage = int(TypePackage::宠物礼包);
  static void playMusic() { MusicManager::PlayPackagePet(); }
};

// A suit: a pet, a role and a weapon.
class UIPackageCompanion final : public PackagePanel<UIPackageCompanion> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackageCompanion";
  static constexpr int kPackage = int(TypePackage::套装礼包);
  static void playMusic() { MusicManager::PlayPackageCompanon(); }
};

class UIPackageMerrow final : public PackagePanel<UIPackageMerrow> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackageMerrow";
  static constexpr int kPackage = 124;
  static void playMusic() {}
  static bool isSold();  // one channel does without it
};

// Those that are bought once, for a trifle. What is in them stands there in words as well.
class UIPackageDime final : public PackagePanel<UIPackageDime> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackageDime";
  static constexpr int kPackage = int(TypePackage::dime礼包);
  static void playMusic() { MusicManager::PlayPackageDime(); }

  Ref<Text> m_gold, m_diamond;
  Ref<Object> objSendText;  // carriers do without it
  void Refresh() override;
};

class UIPackageCent final : public PackagePanel<UIPackageCent> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackageCent";
  static constexpr int kPackage = int(TypePackage::cent礼包);
  static void playMusic() { MusicManager::PlayPackageCent(); }

  Ref<Object> yuanObj;  // a sign for the unit, unless the price is written in words
  void Refresh() override;
};

class UIPackageLucky final : public PackagePanel<UIPackageLucky> {
 public:
  static const Class description;
  static constexpr const char* c_name = "UIPackageLucky";
  static constexpr int kPackage = int(TypePackage::超值优惠礼包);
  static void playMusic() {}

  Ref<Text> m_gold, m_diamond;
  void Refresh() override;
};

// Opens the panel of a package by its item; false when it has none.
bool showPackage(int itemID, PayPosCustom payPos, UIPackageBasic::CallBack_Void_B callback = {});

// The packages of roles, wings and pets and the suit, as far as the player lacks them; with `isWithOwned` all four.
std::vector<int> packagesToOffer(bool isWithOwned);
