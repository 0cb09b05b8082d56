// The publisher's services, each as the device has it, or as the level editor makes it up.
#pragma once

#include <string>

namespace ZLQSDKUSER {

class IUser {
 public:
  virtual ~IUser() = default;
  virtual void doInit() = 0;
  virtual int getNeverReadMailNum() = 0;
  virtual std::string getCountry() = 0;  // "CN"; empty when unknown
};

}  // namespace ZLQSDKUSER

struct ZLQControl {
  static ZLQSDKUSER::IUser& getUserImpl();
  static void start();
};
