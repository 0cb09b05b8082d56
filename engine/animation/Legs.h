// Bends the legs of a figure so that its shoes are where clips put its feet. The knees point forward.
//
//   <object name="Body" position="0 0.6 0">
//     <Legs/>
//     <object name="Hips">
//       <shape name="LegR" position="0.15 0 0" ...>           <!-- each part hangs straight down from the one above -->
//         <shape name="ShinR" position="0 -0.28 0" ...>
//           <shape name="ShoeR" position="0 -0.26 0" .../>
//     <object name="FootR" position="0.15 -0.53 0"/>          <!-- where the shoe shall be -->
#pragma once

#include "engine/scene/Class.h"
#include "engine/scene/Object.h"

class Legs : public Component {
 public:
  static const Class description;

  // "FootR" says where the shoe of "LegR" goes, and so on for every child whose name begins with "Foot".
  void follow();
  float length();  // of the first leg, from the hip to the shoe; 0 without legs

  void onCreated() override { follow(); }

 private:
  struct Leg {
    Ref<Object> thigh, shin, shoe, foot;
    explicit operator bool() const { return thigh && shin && shoe && foot; }
  };
  void find();
  void bend(const Leg& leg) const;

  std::vector<Leg> m_legs;
  bool m_isFound = false;
};
