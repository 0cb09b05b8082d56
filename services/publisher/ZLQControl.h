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

// The game pays, counts and logs through services of its own. These only start with the others.
namespace ZLQSDKPAY {

class IPayment {
 public:
  virtual ~IPayment() = default;
  virtual void doInit() {}
};

}  // namespace ZLQSDKPAY
namespace ZLQSDKANALY {

class IAnaly {
 public:
  virtual ~IAnaly() = default;
  virtual void Init() {}
};

}  // namespace ZLQSDKANALY
namespace ZLQSDKLOG {

class ILog {
 public:
  virtual ~ILog() = default;
  virtual void Init() {}
};

}  // namespace ZLQSDKLOG

struct ZLQControl {
  static ZLQSDKUSER::IUser& getUserImpl();
  static ZLQSDKPAY::IPayment& getPayImpl();
  static ZLQSDKANALY::IAnaly& getAnalyImpl();
  static ZLQSDKLOG::ILog& getLogImpl();
  static void start();
};
