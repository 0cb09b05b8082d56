// Which roles the player owns, and how far they are. A role is named by his number from 0 on or by his item.
#pragma once

namespace OwnedRoles {

constexpr int kRoles = 5, kTopLevel = 5;

int levelOf(int role);
bool has(int role);
bool hasAll();
bool areAllAtTop();

void unlock(int role);  // keeps the level of whom the player had before
void raise(int role);
void raiseToTop(int role);

}  // namespace OwnedRoles
