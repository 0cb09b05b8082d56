/*
 * Hands out one service of each kind, made when it is first asked for: the device's own, or the
 * editor's.
 */
#include "services/server/ServerLibControl.h"

#include "engine/base/Global.h"
#include "engine/device/Platform.h"
#include "services/logs/Log_CN.h"
#include "services/logs/Log_Editor.h"
#include "services/payment/PAY_CN.h"
#include "services/payment/PAY_Editor.h"
#include "services/server/ICompetition.h"
#include "services/server/Tav_CN.h"
#include "services/server/Tav_Editor.h"

namespace {

template <class Service, class OnDevice, class InEditor>
Service& chosen() {
  // Each set of template arguments has a static of its own, so the four getters do not share a
  // slot.
  static Global<std::shared_ptr<Service>> service;
  // The platform is looked at only while the slot is empty; after that, calls return the object
  // already there.
  if (!*service) {
    if (platform.isEditor)
      *service = std::make_shared<InEditor>();
    else
      *service = std::make_shared<OnDevice>();
  }
  return **service;
}

}  // namespace

IPay& ServerLibControl::getPay() {
  return chosen<IPay, PAY_CN, PAY_Editor>();
}
ITav& ServerLibControl::getViz() {
  return chosen<ITav, Tav_CN, Tav_Editor>();
}
ICompetition& ServerLibControl::getCompetition() {
  return chosen<ICompetition, Competition_CN, Competition_Editor>();
}
ServerLib_LOG::ILog& ServerLibControl::getLog() {
  return chosen<ServerLib_LOG::ILog, ServerLib_LOG::Log_CN, ServerLib_LOG::Log_Editor>();
}
