// Texts that several panels share.
#pragma once

#include <string>

namespace WordConfigUI {

constexpr const char* RESURRECTUI_UPGRADE_TIP = "人家需要更厉害的船啦！";
constexpr const char* RESURRECTUI_RESURRECT_TIP = "Zeltor，快救救我！";
constexpr const char* FRAGMENT_NOT_ENOUGH = "碎片不足,请到游戏中获取!";
constexpr const char* GAMERUNUI_BINGGANHE_SPRITENAME = "level_targe_binggan";
constexpr const char* GAMERUNUI_HANBAO_SPRITENAME = "level_targe_hanbao";
constexpr const char* BLOOD_SPRITE_LIGHT = "blood_light";
constexpr const char* BLOOD_SPRITE_DARK = "blood_dark";
constexpr const char* ROLEUI_DONT_HAVE_TIPS = "尚未拥有此角色";
constexpr const char* SKIN_NOTICE_BUY = "您还未购买该装扮，是否立即购买?";
constexpr const char* SKIN_NOTICE_BUY_ROLE = "您还未购买该人物，是否立即购买?";
constexpr const char* NOTICE_UNLOCK_ROLE_BEFORE_SKIN = "当前角色未解锁，是否立刻拥有该人物和皮肤?";
constexpr const char* CANCEL_DOWNLOAD_RIDER_MESSAGE = "坐骑还没有下载完成，是否确认取消下载?";
constexpr const char* PAY_BUTTON_MESSAGE = "拥 有";
constexpr const char* SKIN_PAY_BUTTON_MESSAGE = "变 身";
constexpr const char* BTN_CONTENT_OWNER = "立即拥有";
constexpr const char* BTN_CONTENT_BUY = "立即购买";
constexpr const char* BTN_CONTENT_OWNER_2 = "解 锁";
constexpr const char* BTN_CONTENT_BUY_2 = "购 买";
constexpr const char* BTN_CONTETN_UNLOCK = "解 锁";
constexpr const char* MYSTERY_CTEATURE = "神秘生物";

// Grants the coins and diamonds of a list such as "1_20,2_500", and says so, a line for each. What it cannot read, and any
// other item, is left out.
std::string GiveAward(const std::string& awardStr);

}  // namespace WordConfigUI
