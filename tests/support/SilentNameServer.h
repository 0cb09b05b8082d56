// While this object exists, no name server answers this process, as in a broken network. Addresses that are written in
// numbers still work.
#pragma once

class SilentNameServer {
 public:
  SilentNameServer();
  ~SilentNameServer();
};
