// The lobby of duels. The player chooses his role, sees his rank, and goes on to the fight, to the boxes of the ranks and to the
// table of glory.
//
//   PKGameMainPanel::Show(true, 0);                    // with the role who fights
#pragma once

#include "engine/base/Global.h"
#include "engine/base/Singleton.h"
#include "engine/ui/Image.h"
#include "ui/gear/panels/GearPage.h"

class Button;
class RankBadge;
class Text;
struct PKBox;
struct RoleAttr;

class PKGameMainPanel final : public GearPage {
 public:
  static const Class description;
  static inline Singleton<PKGameMainPanel> s_instance;
  static constexpr const char* Name = "PKGameMainPanel";

  // `showIndex` is that of a role. With `isShow` the server may choose another one in place of 0.
  static void Show(bool isShow, int showIndex);

  std::vector<int> pages() const override;
  Thing thingOn(int page) const override;
  Thing thing() const override;  // the role; once he is at his highest level, his golden armour
  int firstPage() const override;
  std::string iconOf(int page) const override;
  void Refresh(bool isModel) override;

  void OnClickFight();
  void OnClickVideoGiftBtn();
  void OnClickIosOnTrialBtn();
  void OnRuleOpenClick();
  void OnGloryRankClick();
  void OnBoxClick();
  void OnClose() override;

  void showOpenBox(const PKBox& box);  // until the lobby is opened again

  // Set by the layout.
  Ref<Image> m_avatar;
  Ref<Text> m_nickName, m_roleName, m_fightValue;
  Ref<RankBadge> m_rank;
  Ref<Button> m_boxButton;
  Ref<Image> m_boxImage;
  Ref<Object> finger;                            // points to the first box
  Ref<Object> objIosVideoBtn, objIosOnTrialBtn;  // diamonds and a trial of the role, each for a video

  void onCreated() override;
  void onEnabled() override;

 protected:
  void showModel(const std::shared_ptr<Item>& item) override;
  void OnItemUpgradeEvent(const ItemUpgradeEvent& evt) override;

 private:
  struct Opening {
    bool isShow = true;
    int showIndex = 0;
  };
  static inline Global<Opening> s_opening;

  std::shared_ptr<RoleAttr> role() const;
  void RefreshBoxes();
  void ShowFinger();
  void showOwnedRole();
  void prepare();
  void tryOut(int role);
};
