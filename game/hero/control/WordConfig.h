// Where the models of roles and pets stand, by their number from 1 on, and what the player hears when his role has none.
#pragma once

namespace WordConfig {

constexpr const char* PLAYER_MODEL_RESOURCE_PATH = "Players/Model/Player_";
constexpr const char* PET_MODEL_RESOURCE_PATH = "Pets/Model/Pet_";
constexpr const char* MODEL_LOAD_FAIL = "当前选择角色发生错误，使用默认角色进行游戏！";

}  // namespace WordConfig
