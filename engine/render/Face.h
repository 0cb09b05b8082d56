// Shows one cell of a painted sheet on the face of its mesh. Clips choose which: <part path="Head" Face.look="Hurt"/>
#pragma once

#include "engine/base/Names.h"
#include "engine/render/Renderer.h"
#include "engine/render/Texture.h"

// As the cells of a sheet follow each other from the left.
enum class Look { Calm, Angry, Hurt, Blink, Cheer };
const Names& names(Look);

class Face : public Component {
 public:
  static const Class description;

  Look look() const { return m_look; }
  void setLook(const Look& look);
  const Asset<Texture>& sheet() const { return m_sheet; }
  void setSheet(const Asset<Texture>& sheet);

  void onCreated() override;

 private:
  void paint();

  Look m_look = Look::Calm;
  Asset<Texture> m_sheet;
  Ref<Renderer> m_head;
};
