// Whether two volumes whose bounds overlap really touch.
#pragma once

struct CollisionBody;

bool areTouching(const CollisionBody& one, const CollisionBody& other);
bool fillsItsBounds(const CollisionBody& body);
