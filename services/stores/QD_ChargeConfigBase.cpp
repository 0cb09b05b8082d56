/*
 * Describes the store components to the scene reader and names their group. The common base holds
 * the only field, so the stores add just a class name.
 */
#include "services/stores/QD_ChargeConfigBase.h"

#include "core/log/Log.h"
#include "engine/scene/Class.h"

const Class QD_ChargeConfigBase::description =
    Class::of<QD_ChargeConfigBase>("QD_ChargeConfigBase").field("mGoup", &QD_ChargeConfigBase::mGoup);

const Class QD_MIChargeConfig::description =
    Class::of<QD_MIChargeConfig, QD_ChargeConfigBase>("QD_MIChargeConfig");
const Class QD_HUAWEIChargeConfig::description =
    Class::of<QD_HUAWEIChargeConfig, QD_ChargeConfigBase>("QD_HUAWEIChargeConfig");
const Class QD_SAMSUNGChargeConfig::description =
    Class::of<QD_SAMSUNGChargeConfig, QD_ChargeConfigBase>("QD_SAMSUNGChargeConfig");
const Class QD_VIVOChargeConfig::description =
    Class::of<QD_VIVOChargeConfig, QD_ChargeConfigBase>("QD_VIVOChargeConfig");

// Overwrites the group's desc with the store's name. Only a component built with Start::Quiet
// skips the log line.
void QD_ChargeConfigBase::onCreated() {
  mGoup.desc = m_store;
  if (m_start == Start::Logged) Log::e(type().name());
}
