// How many stars a victory brings: the more health the hero has left, the more.
#pragma once

namespace LevelStars {

int ofHero();  // now; none once he has fallen

}  // namespace LevelStars
