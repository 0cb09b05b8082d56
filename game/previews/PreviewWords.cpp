// Words of play scripts for the preview stage. Roles and pets count from 1 on:
//   preview blows 2 3       the second role with his third weapon
//   preview skill 1 5       the first role with skill 5
//   preview pet 1 20
#include "engine/play/PlayWords.h"
#include "game/previews/PreviewScenes.h"

namespace {

const PlayCommand commands[] = {
    {"preview blows",
     [](PlayLine& line) {
       int role = line.integer();
       PreviewScenes::stage().initRoleBattle(role - 1, line.integer(), true, false);
       PreviewScenes::stage().RefreshPreviews();
     }},
    {"preview skill",
     [](PlayLine& line) {
       int role = line.integer();
       PreviewScenes::stage().initRoleSkill(role - 1, 1, false, line.integer(), false);
     }},
    {"preview pet",
     [](PlayLine& line) {
       int pet = line.integer();
       PreviewScenes::stage().initPetSkill(pet - 1, line.integer());
     }},
};

}  // namespace
