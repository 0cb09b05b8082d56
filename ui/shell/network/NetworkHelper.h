// Prepares payments through the carrier, three seconds after the player has switched the mobile network on. Then it is gone.
#pragma once

#include "engine/base/Singleton.h"
#include "engine/scene/Component.h"

class NetworkHelper : public Component {
 public:
  static const Class description;

  static NetworkHelper& instance();  // made when there is none
  void openNet() { m_isNet = true; }

  void onCreated() override;
  void onFrame() override;

 private:
  static inline Singleton<NetworkHelper> s_instance;

  bool m_isNet = false;  // the network is on
  float m_time = 0;      // seconds since then
};
