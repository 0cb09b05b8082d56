/*
 * Waits on one object that outlives scene changes, then starts the payment operator and destroys
 * itself. The time counts only after openNet.
 */
#include "ui/shell/network/NetworkHelper.h"

#include "engine/base/Clock.h"
#include "engine/scene/Class.h"
#include "services/payment/PaymentSDK.h"

const Class NetworkHelper::description = Class::of<NetworkHelper>("NetworkHelper");

namespace {

constexpr float kNetworkStarts = 3;  // seconds

}  // namespace

NetworkHelper& NetworkHelper::instance() {
  return s_instance ? *s_instance : Object::create("NetWorkHelper").add<NetworkHelper>();
}

void NetworkHelper::onCreated() {
  s_instance = this;
  object().keepAcrossScenes();
}

void NetworkHelper::onFrame() {
  if (!m_isNet) return;
  m_time += Clock::delta();
  if (m_time < kNetworkStarts) return;
  PaymentSDK::InitOperator();
  m_isNet = false;
  // Cleared before the object goes, so that the next instance() makes a new helper.
  s_instance = nullptr;
  object().destroy();
}
