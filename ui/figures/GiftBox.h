// The box with a package in it, as figures show it.
#pragma once

class Object;

namespace GiftBox {

float open(Object& box, bool isParticle);  // so many seconds; 0 when there is nothing to see
void close(Object& box);                   // at once

}  // namespace GiftBox
