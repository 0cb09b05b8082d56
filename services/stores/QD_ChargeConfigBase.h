// What each app store sells: a component for each, which a scene fills.
//
//   <QD_VIVOChargeConfig><mGoup><items><QD_ChargeItem chargeIndex="1" chargeAmount="600" .../></items></mGoup></QD_VIVOChargeConfig>
#pragma once

#include "engine/scene/Component.h"
#include "engine/scene/Scene.h"
#include "services/stores/ChargeGroup.h"

// Holds one store's list and forwards the lookups to it, so that VkxPayConfig can treat the
// derived stores alike through a Ref to this base.
class QD_ChargeConfigBase : public Component {
 public:
  static const Class description;
  enum class Start { Quiet, Logged };
  explicit QD_ChargeConfigBase(const char* store = "", Start start = Start::Logged)
      : m_store(store), m_start(start) {}

  QDChargeConfigGroup mGoup;

  std::optional<QD_ChargeItem> findByChargeIndex(int index) const { return mGoup.findByChargeIndex(index); }
  // The flag is compared with each item's isMonth, so this list and the monthly one never share an
  // item.
  std::vector<std::string> getAllNormalCharges() const { return mGoup.getAllCharges(false); }
  std::vector<std::string> getAllMonthCharges() const { return mGoup.getAllCharges(true); }
  std::vector<int> getAllChargeIds() const { return mGoup.getAllChargeIds(); }

  void onCreated() override;

 private:
  // Only the pointer is kept, so the text must outlive the component. The stores below pass string
  // literals, which do.
  const char* m_store;
  Start m_start;
};

// The stores differ only in the name and start mode they pass. Each needs a class of its own
// because Instance finds the component by type.
struct QD_MIChargeConfig final : QD_ChargeConfigBase {
  static const Class description;
  // Looked up in the scene at each call, not remembered here. Callers must expect an empty Ref.
  static Ref<QD_MIChargeConfig> Instance() { return Scene::get<QD_MIChargeConfig>(); }
  QD_MIChargeConfig() : QD_ChargeConfigBase("小米", Start::Quiet) {}
};

struct QD_HUAWEIChargeConfig final : QD_ChargeConfigBase {
  static const Class description;
  static Ref<QD_HUAWEIChargeConfig> Instance() { return Scene::get<QD_HUAWEIChargeConfig>(); }
  QD_HUAWEIChargeConfig() : QD_ChargeConfigBase("华为") {}
};

struct QD_SAMSUNGChargeConfig final : QD_ChargeConfigBase {
  static const Class description;
  static Ref<QD_SAMSUNGChargeConfig> Instance() { return Scene::get<QD_SAMSUNGChargeConfig>(); }
  QD_SAMSUNGChargeConfig() : QD_ChargeConfigBase("三星") {}
};

struct QD_VIVOChargeConfig final : QD_ChargeConfigBase {
  static const Class description;
  static Ref<QD_VIVOChargeConfig> Instance() { return Scene::get<QD_VIVOChargeConfig>(); }
  QD_VIVOChargeConfig() : QD_ChargeConfigBase("VIVO") {}
};
