// Values that the game stores for the player on this device, by key.
//
//   Preferences::setInt("PlaysCount", Preferences::getInt("PlaysCount") + 1);
//
// All values are in memory, so reading is fast. The changes of a frame are stored together at its end: after a crash,
// either all of them are there or none. If the file is damaged, the game continues with the values that it had at its
// last start, and keeps the damaged file under another name.
#pragma once

#include <string>
#include <string_view>

namespace Preferences {

// A missing value, or one of another kind, reads as `otherwise`.
std::string getText(std::string_view key, std::string_view otherwise = "");
int getInt(std::string_view key, int otherwise = 0);
float getFloat(std::string_view key, float otherwise = 0);

void setText(std::string_view key, std::string_view value);
void setInt(std::string_view key, int value);
void setFloat(std::string_view key, float value);

bool has(std::string_view key);
void remove(std::string_view key);
void removeAll();

void commit();    // stores all changes at once, so that they survive even a power cut
bool canStore();  // false while the disk is full or refuses: whatever the player gets now is lost with the game

// For the engine. Before `open`, as in most tests, nothing is stored.
void open();      // reads the player's file
void endFrame();  // stores all changes; after a failure it first waits for a second
void close();     // stores all changes, then forgets all values

// For a copy of the process: the file belongs to the first one, so all changes are lost with the copy.
void leaveFile();

}  // namespace Preferences
