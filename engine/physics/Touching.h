// Tells whether two volumes touch. Their bounds must overlap.
#pragma once

struct CollisionBody;

bool areTouching(const CollisionBody& one, const CollisionBody& other);
bool fillsItsBounds(const CollisionBody& body);
