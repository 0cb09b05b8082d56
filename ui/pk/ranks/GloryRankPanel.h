// The table of glory: the best players of duels, and where the player stands among them.
#pragma once

#include "engine/ui/Image.h"
#include "ui/shell/remote/IptvPanel.h"

class RankBadge;
class Text;
struct UserInfo;

// A row of it.
class GloryRankItem final : public Component {
 public:
  static const Class description;

  void RefreshInfo(const UserInfo& user, int place);

  // Set by the layout. The first three places have a medal in place of a number.
  Ref<Text> m_name, numberText;
  Ref<Image> m_avatar, numberImage;
  Ref<RankBadge> m_rank;
  Ref<Object> diwenGold;  // lies behind the first place
  Ref<Object> m_self;     // lies behind the player
};

class GloryRankPanel final : public IptvPanel {
 public:
  static const Class description;
  static constexpr const char* Name = "GloryRankPanel";

  void OnClose() override;

  // Set by the layout.
  Ref<Image> m_avatar;
  Ref<Text> m_name, myNumber;
  Ref<RankBadge> m_rank;
  std::vector<Ref<GloryRankItem>> rankItems;
  int showNum = 10;

  void onEnabled() override;
};
