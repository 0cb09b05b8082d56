// The end of a PK fight. It does not exist yet.
#pragma once

struct PKResultPanel {
  static void Hide() {}
};
