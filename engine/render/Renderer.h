// Whatever draws a body in the world. Switching the component off hides it and leaves the object alone.
//
// The components on its own object hear when a first camera sees it and when no camera does any more, also without
// drawing.
#pragma once

#include "engine/render/Material.h"
#include "engine/scene/Component.h"

class DrawList;

constexpr Rgba kInkColour{0.035f, 0.03f, 0.12f, 1};

class Renderer : public Component {
 public:
  static const Class description;
  static const std::vector<Renderer*>& running();

  Rgba colour;  // on top of all that the materials say: the short way to colour one body
  float alpha() const { return colour.a; }
  void setAlpha(float alpha) { colour.a = alpha; }
  bool castsShadows = true, receivesShadows = true;  // the latter costs: not for what lies far behind
  bool isOnCanvas = false;  // drawn in its place among widgets, and by no camera; the canvas sees to it
  int sortingOrder = 0;     // see-through bodies: before the distance counts

  // The line around a solid body, whose width grows with the body's scale. `Ink` sets it for a whole figure.
  float inkWidth = 0;
  Rgba inkColour = kInkColour;

  // Shared with everyone else who shows that material: a change is seen on all.
  int materialCount() const { return std::max<int>(1, static_cast<int>(m_materials.size())); }
  const Asset<Material>& sharedMaterial(int index = 0) const;
  bool hasMaterial() const { return firstMaterial() != nullptr; }  // else it shows the plain one of its kind
  void setSharedMaterial(Asset<Material> material, int index = 0);
  // Its own, copied at the first use.
  Material& material(int index = 0);

  virtual Box bounds() const = 0;              // in the world
  bool isVisible() const { return m_isSeen; }  // by any camera, in the last frame

  virtual bool isEmpty() const = 0;  // nothing to see, nothing to cull
  // Adds what it shows; called only when the list's view reaches its bounds.
  virtual void draw(DrawList& list) = 0;

  void onEnabled() override;  // to be called by overrides, too
  void onDisabled() override;

 protected:
  // For a body without a material: a plain figure, which can flash and fade.
  virtual const Asset<Material>& plainMaterial() const;

 private:
  friend class Visibility;
  std::vector<Asset<Material>> materials() const;
  void setMaterials(const std::vector<Asset<Material>>& materials);
  Asset<Material> firstMaterial() const;
  void setFirstMaterial(const Asset<Material>& material) { setSharedMaterial(material); }

  struct Slot {
    Asset<Material> material;
    bool isOwn = false;
  };
  std::vector<Slot> m_materials;
  bool m_isSeen = false;
  std::size_t m_place = 0;  // among all that run
};
