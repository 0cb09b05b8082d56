// On a panel about the contest: asks for the present one whenever the panel is shown.
#pragma once

#include "engine/base/Global.h"
#include "services/ranks/CompetitionManager.h"

class GetUserInfoFromServer final : public Component {
 public:
  static const Class description;

  static inline Global<std::shared_ptr<const CompetitionData>> s_data;  // null: there is none
  static std::string s_id() { return *s_data ? (*s_data)->id : ""; }
  static std::string s_stringRankBanner() { return *s_data ? (*s_data)->bannerURL : ""; }
  static void UpdateNickName(const std::string& name);

  std::string testData;  // the answer in the level editor

  void onEnabled() override;

 private:
  void onData(std::shared_ptr<const CompetitionData> data);
};
