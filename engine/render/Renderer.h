// The base of all components that draw something in the world. A component that is disabled draws nothing.
//
// All components of its object get `onBecameVisible` when a first camera sees it, and `onBecameInvisible` when no camera
// does any more. That does not depend on whether anything is drawn.
#pragma once

#include "engine/render/Material.h"
#include "engine/scene/Component.h"

class DrawList;

constexpr Rgba kInkColour{0.035f, 0.03f, 0.12f, 1};

class Renderer : public Component {
 public:
  static const Class description;
  static const std::vector<Renderer*>& running();

  Rgba colour;  // multiplied with the colours of the materials; the short way to colour one body
  float alpha() const { return colour.a; }
  void setAlpha(float alpha) { colour.a = alpha; }
  bool castsShadows = true, receivesShadows = true;  // off for the far background, which saves time
  bool isOnCanvas = false;  // the canvas draws it among its widgets, and no camera does
  int sortingOrder = 0;     // of see-through bodies; the higher is in front, whatever its distance is

  // The line around a solid body, whose width grows with the body's scale. `Ink` sets it for a whole figure.
  float inkWidth = 0;
  Rgba inkColour = kInkColour;

  // Other renderers may use the same material, and show each change of it.
  int materialCount() const { return std::max<int>(1, static_cast<int>(m_materials.size())); }
  const Asset<Material>& sharedMaterial(int index = 0) const;
  // Without one it shows the plain material of its kind.
  bool hasMaterial() const { return firstMaterial() != nullptr; }
  void setSharedMaterial(Asset<Material> material, int index = 0);
  // A material of its own. The first call copies the shared one.
  Material& material(int index = 0);

  virtual Box bounds() const = 0;    // in the world
  virtual bool isEmpty() const = 0;  // true when it would draw nothing now
  // Adds its meshes to the list. It is called only when its bounds are in view.
  virtual void draw(DrawList& list) = 0;

  void onEnabled() override;  // a class that overrides it has to call it
  void onDisabled() override;

 protected:
  // What a body without a material shows. Unless overridden, that is a plain figure, which can flash and fade.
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
  bool m_isSeen = false;    // as far as the components of its object were told
  std::size_t m_place = 0;  // its index in the list of running renderers
};
