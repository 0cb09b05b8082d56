// A strip of ground between two places: whether a point lies on it, and its outline in a scene that is edited. Heights do not
// count for the point.
#pragma once

#include "engine/math/Math.h"

class Transform;

namespace GroundUtil {

// `w` is half the width. An end that is an object is cut off along the object's right side, a point across the strip. With
// three points, the far end is cut off across the way from B to the third one.
bool IsPointInQuad(Vec3 P, Vec3 A, Vec3 B, Vec3 third, float w);
bool IsPointInQuad(Vec3 P, const Transform& ATR, Vec3 B, float w);
bool IsPointInQuad(Vec3 P, Vec3 A, const Transform& BTR, float w);
bool IsPointInQuad(Vec3 P, const Transform& ATR, const Transform& BTR, float w);

void DrawQuad(Vec3 A, Vec3 B, Vec3 third, float w);
void DrawQuad(const Transform& ATR, const Transform& BTR, float w);
void DrawQuad(Vec3 A, const Transform& Btr, float w);
void DrawQuad(const Transform& Atr, Vec3 B, float w);

// Q1 and Q2 are at one end, the others at the other.
bool IsPointInRect(Vec3 P, Vec3 Q1, Vec3 Q2, Vec3 Q3, Vec3 Q4);
float TriangleArea(Vec3 X, Vec3 Y, Vec3 Z);

}  // namespace GroundUtil
