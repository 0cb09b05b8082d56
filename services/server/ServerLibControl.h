// Through these the game talks to the device's services. While the level editor is running, others take their place.
#pragma once

class ICompetition;
class IPay;
class ITav;
namespace ServerLib_LOG {
class ILog;
}

class ServerLibControl {
 public:
  static IPay& getPay();
  static ITav& getViz();  // the maker's services
  static ICompetition& getCompetition();
  static ServerLib_LOG::ILog& getLog();
};
