// The arguments of a call to the device, for texts that contain them:
//
//   "$2"          the second argument
//   "$2.unit"     the member "unit" of the JSON object that is the second argument
#pragma once

#include <map>

#include "engine/device/DeviceClass.h"

class CallValues {
 public:
  explicit CallValues(const std::vector<DeviceValue>& arguments);

  void set(const std::string& name, std::string value) { m_values[name] = std::move(value); }
  const std::string& get(const std::string& name) const;  // throws for an unknown name
  std::string fillInto(std::string_view text) const;

 private:
  std::map<std::string, std::string> m_values;
};

std::string textOf(const DeviceValue& value);
