// Which of his skills each role takes into duels: its place in his list, from 0 on. Roles are named by their `showIndex`.
#pragma once

struct PKRecordUserSkill {
  static int GetRoleSkillID(int roleID);  // 0 for whoever has not chosen
  static void SetRoleSkillID(int roleID, int skillID);
};
