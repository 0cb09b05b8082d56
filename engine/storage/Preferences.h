// Small things that the device remembers for the player, by key.
//
//   Preferences::setInt("PlaysCount", Preferences::getInt("PlaysCount") + 1);
//
// Everything is held in memory, so reading is cheap. What one frame writes is stored at its end, all or
// nothing: a grant and its counter never part, whenever the process ends. Of damaged files the game keeps a copy,
// and goes on with the preferences of its last start.
#pragma once

#include <string>
#include <string_view>

namespace Preferences {

// What was written as another kind, or not at all, reads as `otherwise`.
std::string getText(std::string_view key, std::string_view otherwise = "");
int getInt(std::string_view key, int otherwise = 0);
float getFloat(std::string_view key, float otherwise = 0);

void setText(std::string_view key, std::string_view value);
void setInt(std::string_view key, int value);
void setFloat(std::string_view key, float value);

bool has(std::string_view key);
void remove(std::string_view key);
void removeAll();

// For the engine. Without `open` nothing outlives the process, as tests want it.
void open();      // from the persistent folder
void commit();    // stores what was written since the last time
void endFrame();  // the same, but with pauses as long as the device refuses
void close();     // stores, then forgets

}  // namespace Preferences
