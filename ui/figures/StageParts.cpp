// Small parts of the stages on which menus show figures.
#include <cmath>

#include "engine/base/Clock.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/render/Texture.h"
#include "engine/scene/Class.h"
#include "engine/ui/RawImage.h"
#include "ui/flow/DataController.h"
#include "ui/flow/doors/WQUIInterface.h"

// Its camera films the preview, which the next two show.
class PreviewCameraHelper final : public Component {
 public:
  static const Class description;

  Ref<Camera> m_camera;  // its own, unless the layout names another

  void onEnabled() override { camera().setTarget(DataController::instance->m_render); }
  void onDisabled() override { camera().setTarget(nullptr); }

 private:
  Camera& camera() {
    if (!m_camera) m_camera = object().get<Camera>();
    return *m_camera;
  }
};
const Class PreviewCameraHelper::description =
    Class::of<PreviewCameraHelper>("PreviewCameraHelper").field("m_camera", &PreviewCameraHelper::m_camera);

class CameraTexture final : public Component {
 public:
  static const Class description;

  Ref<Renderer> _render;  // its own, unless the layout names another

  void onEnabled() override {
    if (!_render) _render = object().get<Renderer>();
    _render->material().setTexture("_MainTex", DataController::instance->m_render);
  }
};
const Class CameraTexture::description =
    Class::of<CameraTexture>("CameraTexture").field("_render", &CameraTexture::_render);

// Shows the preview on a panel. Its stage plays only while somebody can see it.
class PreviewPicture final : public Component {
 public:
  static const Class description;

  void onEnabled() override {
    WQUIInterface::instance->PreviewScenes_Show(true);
    object().get<RawImage>()->setTexture(DataController::instance->m_render);
  }
  void onDisabled() override { WQUIInterface::instance->PreviewScenes_Show(false); }
};
const Class PreviewPicture::description = Class::of<PreviewPicture>("PreviewPicture");

// A pet that floats up and down.
class PetWavePosition final : public Component {
 public:
  static const Class description;

  float timeScale = 1, positionScale = 1;

  void onEnabled() override { m_height = object().localPosition().y; }
  void onFrame() override { rise(float(std::sin(Clock::now() / timeScale)) * positionScale); }
  void onDisabled() override { rise(0); }

 private:
  void rise(float height) {
    Vec3 place = object().localPosition();
    object().setLocalPosition({place.x, m_height + height, place.z});
  }

  float m_height = 0;
};
const Class PetWavePosition::description =
    Class::of<PetWavePosition>("PetWavePosition").FIELDS(PetWavePosition, timeScale, positionScale);
