// Tells the publisher what players do.
#pragma once

#include <string>

class LogSender {
 public:
  // A page was opened, or a button was pressed.
  static void SendPageLog(bool isPage, const std::string& from, const std::string& to,
                          const std::string& mark);
};

namespace GameHelper {

inline void sendLogPage(const std::string& oldPage, const std::string& newPage, const std::string& other) {
  LogSender::SendPageLog(true, oldPage, newPage, other);
}
inline void sendLogButton(const std::string& page, const std::string& button, const std::string& other) {
  LogSender::SendPageLog(false, page, button, other);
}

}  // namespace GameHelper
