// The cells of the blackboard, and the enumerations that some of them hold.
#pragma once

class Names;

// Cells 0 to 34 are set at start. Cells 35 to 99 belong to one run, 100 to 149 outlive it.
enum class G_DataType {
  Distance_Highest = 0,
  Start = 0,
  Constant_Start = 0,
  Score_Highest = 1,
  Game_Status = 2,  // G_GameStatus
  Get_Pet_Distance = 3,
  Card_Min_Distance = 4,
  Card_Max_Distance = 5,
  Server_CallBack = 6,
  Random_Card_Num = 7,
  PackageList_Data = 8,
  Need_Confirm_Payment = 9,
  Coin_Add_Rate = 10,
  Score_Add_Rate = 11,
  Prop_Add_Time = 12,
  Prop_Add_Rate = 13,
  Activity_ID = 14,   // ActivityIdD
  Game_Mode = 15,     // GameModel
  GAME_CHANNEL = 16,  // GameChannel
  GAME_APP_ID = 17,
  Open_Activity = 18,
  Channel_Icon = 19,
  CONFIG_VERSION = 20,
  SKIP_PROP_PAGE = 21,
  CLOSE_GIFT_CONFIRM = 22,
  PUSH_TYPE = 23,
  PROP_PUSH_TIME = 24,
  AdvanceButtonPosition = 25,
  Open_Gift_Reward = 26,
  VIP_Button_Collection = 27,
  Channel_ID = 28,                  // a text
  Channel_ScriptDefineSymbol = 29,  // a text
  Need_Confirm_Currency = 30,
  Constant_End = 34,
  D = 34,

  Distance_Game = 35,
  Var_Start = 35,
  D_Reset_At_Game_Start_Begine = 35,
  Score_Game = 36,
  Game_Star = 37,
  Game_Result = 38,
  Coin_Collection = 39,
  Diamond_Collectdion = 40,
  Kill_NPC_Batter = 41,
  Kill_NPC = 42,
  Collect_Reel = 43,
  Collect_Fragment = 44,
  Collect_Item = 45,
  Miss_NPC = 46,
  Game_Time_Total = 47,
  Game_Time_Remain = 48,
  Game_Time_Start = 49,  // a text
  Resurrect_Count = 50,
  Dead_RoadName = 51,  // a text
  Card = 52,
  Box = 53,
  Tutorial = 54,
  红包 = 55,
  话费 = 56,
  抽奖券 = 57,
  Tmp_Data1 = 97,
  Tmp_Data2 = 98,
  Tmp_Data3 = 99,

  D_Reset_At_Game_Start_End = 100,
  Role_Id = 101,
  Weapon_Id = 102,
  Health_Max = 103,
  Health = 104,
  Game_Level = 105,
  Pet_ID = 106,
  Rider_ID = 107,
  ItemDropAdd = 108,
  Role_Attack = 109,
  Role_Defense = 110,
  Weapon_Attack = 112,
  Weapon_Attack_Range = 113,
  Last_Consume_Prop = 114,
  Task_Progress = 115,
  Task_Total = 116,
  Weapon_Index = 117,
  Game_Level_Type = 118,
  Game_Level_Times = 119,
  Car_Blood = 120,
  Skin_Index = 121,
  Snow_Board_Index = 122,
  Status_Code = 123,
  Tmp_Data4 = 124,
  活动类型 = 125,
  挑战选手_ID = 126,
  参赛NPC = 127,
  挑战分数 = 128,
  游戏难度 = 129,
  Ship_ID = 130,
  帽子 = 130,
  背包 = 131,
  Var_End = 149,
  Count = 150,  // 1 while a run is in progress
};

const Names& names(G_DataType);

// The cells of a run that count what the hero picks up.
enum class PickUpType {
  金币 = 39,
  钻石 = 40,
  积分 = 36,
  碎片 = 44,
  卡片 = 52,
  宝箱 = 53,
  抽奖券 = 57,
};

enum class G_GameStatus { Menu, Running, Pause, Die };

enum class GameModel {
  None = 0,        // the main menu
  冒险模式 = 1,    // levels
  多人模式 = 2,    // the activity map
  竞技场模式 = 3,  // the arena
  捕鱼模式 = 4,    // the fishing contest
  射击模式 = 5,    // the boss challenge
  PK赛模式 = 6,
};

enum class ActivityIdD { Normal, Activity_Wanshengji, Activity_Christmas };

enum class GameChannel {
  NORMAL = 0,
  默认 = 0,
  QIHOO = 1,
  奇虎360 = 1,
  TENCENT = 2,
  腾讯 = 2,
  TENCENT_SPECIAL = 3,
  腾讯专版 = 3,
  BAIDU = 4,
  百度 = 4,
  CM = 5,
  移动 = 5,
  CT = 6,
  CMMM = 7,
  移动MM = 7,
  CU = 9,
  联通 = 9,
  CX = 10,
  电信 = 10,
  BaiDu_Special = 11,
  悠悠村 = 12,
  PPS = 13,
  纯净包 = 14,
  安智包 = 15,
  陌陌包 = 16,
  乐视 = 17,
  联想 = 18,
  MI = 19,
};
