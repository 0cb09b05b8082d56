// The opponent's portraits. An opponent with the player's own role wears blue on them, as he does in the duel.
//
//   GameHelper::SetSpriteCustom(*m_imageEnemy, OpponentPortrait::like(role->smallLogo));
#pragma once

class OpponentPortrait {
 public:
  static std::string like(const std::string& portraitOfRole);  // both are names of sprites
};
