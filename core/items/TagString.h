// The tags of items in the table "items".
#pragma once

// Tags are compared as text, so each constant must match the table letter for letter.
// `GameModelHelper` also chooses by them how a model is placed.
struct TagString {
  static constexpr const char* Role = "role";
  static constexpr const char* Package = "package";
  static constexpr const char* Equipment = "equipment";
  static constexpr const char* Hat = "hat";
  static constexpr const char* Backpack = "backpack";
  static constexpr const char* Skin = "skin";
  static constexpr const char* Pet = "pet";
  static constexpr const char* Collocation = "collocation";
  static constexpr const char* Fish = "fish";
  static constexpr const char* Ship = "ship";
  static constexpr const char* Rider = "rider";
  static constexpr const char* Companion = "companion";
  static constexpr const char* Fragment = "fragment";
  static constexpr const char* Prop = "prop";
  static constexpr const char* Wing = "wing";
  static constexpr const char* Weapon = "weapon";
  // Not the same as `Wing`: a model with this tag is placed without a holder, one with `Wing` goes
  // into a holder if there is one.
  static constexpr const char* WingModel = "wingModel";
  static constexpr const char* Skill = "skill";
  static constexpr const char* Combination = "combination";
};
