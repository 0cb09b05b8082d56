// As long as it lives, nobody answers when this process asks for the address of a name, as in a network that is half
// gone. Addresses in numbers need no answer.
#pragma once

class SilentNameServer {
 public:
  SilentNameServer();
  ~SilentNameServer();
};
