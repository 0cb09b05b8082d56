// For trying out the statistics: its operation reports a run that was won.
#include "engine/scene/Class.h"
#include "services/logs/LogSender.h"

class MyTesting final : public Component {
 public:
  static const Class description;
  int level = 0;
  void test() { LogSender::sendPlayLog(1); }
};
const Class MyTesting::description =
    Class::of<MyTesting>("MyTesting").field("level", &MyTesting::level).operation("test", &MyTesting::test);
