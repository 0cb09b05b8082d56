// The phone of a test: whatever answers as the device is gone when the test ends.
#pragma once

#include "engine/device/DeviceClass.h"
#include "engine/device/Platform.h"
#include "engine/device/StandInDevice.h"

struct TestDevice {
  static void install() { StandInDevice::install(); }
  ~TestDevice() {
    DeviceClass::removeAll();
    platform = {};
  }
};
