/*
 * Gathers the lightmap index and the scale and offset of the renderers of baked roads and files
 * them by road name and `buildId`. SaveData starts from an empty table and takes the children one
 * by one: it stores the light of the model and of the chosen scenery, then destroys the road.
 * Later the light is looked up by the same two keys.
 */
#include "leveldata/editor/RoadBakingReceiver.h"

#include "engine/base/Console.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Class.h"
#include "engine/scene/Scene.h"
#include "leveldata/editor/DataSerializableArrayBehavior.h"
#include "leveldata/editor/DataSerializableProxyBehavior.h"
#include "leveldata/editor/RoadBakingTools.h"

const Class RoadBakingReceiver::description =
    Class::of<RoadBakingReceiver>("RoadBakingReceiver").OPERATIONS(RoadBakingReceiver, SaveData, ClearData);

namespace {

std::vector<LightmapBakingData> lightOf(const Object& object) {
  std::vector<LightmapBakingData> light;
  // An entry gets these two values and no name, so its position in the list is what ties it to its
  // renderer.
  for (const Ref<MeshRenderer>& renderer : object.getAllBelow<MeshRenderer>(Inactive::LeaveOut))
    light.push_back({renderer->lightmapIndex, renderer->lightmapScaleOffset});
  return light;
}

}  // namespace

Ref<RoadBakingReceiver> RoadBakingReceiver::Instance() {
  if (instance) return instance;
  Ref<Object> baking = Scene::find("Baking");
  instance = baking ? baking->get<RoadBakingReceiver>().get() : nullptr;
  return instance;
}

void RoadBakingReceiver::SaveData() {
  ClearData();
  while (object().childCount() > 0) {
    // A road that is refused is destroyed as well; the console message is all that remains of it.
    SaveRoad(object().child(0));
    object().child(0).destroyNow();
  }
}

void RoadBakingReceiver::SaveRoad(const Object& road) {
  Ref<RoadBakingTools> tools = road.get<RoadBakingTools>();
  Ref<Object> builds = road.find("Builds");
  if (!tools || !builds) return Console::error("{} is no road that is prepared for light", road.name());
  std::vector<RoadBakingData>& list = roadBakingDic[road.name()];
  // Roads of the same name share a list, so one road can be baked with sceneries 0 and 1. A second
  // one with the same number is ignored.
  if (CheckBakingExist(list, tools->buildId))
    return Console::error("{}的第{}个装饰已存在，忽略", road.name(), tools->buildId);
  auto schemes = builds->get<DataSerializableArrayBehavior>()->GetSortedProxies();
  // The number counts the schemes in sorted order. With three of them, 0 to 2 fit; for -1 or 3 the
  // road is stored with no scenery light.
  bool hasScheme = tools->buildId >= 0 && tools->buildId < std::ssize(schemes);
  list.push_back({tools->buildId, GetRoadBakingData(road),
                  hasScheme ? GetBuildBakingData(schemes[tools->buildId]->object())
                            : std::vector<LightmapBakingArrayData>()});
}

std::vector<LightmapBakingData> RoadBakingReceiver::GetRoadBakingData(const Object& road) {
  Ref<Object> model = road.find("model");
  return model ? lightOf(*model) : std::vector<LightmapBakingData>();
}

std::vector<LightmapBakingArrayData> RoadBakingReceiver::GetBuildBakingData(const Object& build) {
  std::vector<LightmapBakingArrayData> all;
  // Children without light are left out, so places shift: if the second of three has none, the
  // third becomes entry 1.
  for (const Ref<Object>& child : build.children())
    if (auto light = lightOf(*child); !light.empty()) all.push_back({std::move(light)});
  return all;
}

bool RoadBakingReceiver::CheckBakingExist(const std::vector<RoadBakingData>& list, int buildId) {
  return std::ranges::find(list, buildId, &RoadBakingData::buildId) != list.end();
}

const RoadBakingData* RoadBakingReceiver::GetRoadBakingData(const std::string& roadName, int buildId) const {
  auto list = roadBakingDic.find(roadName);
  if (list == roadBakingDic.end()) return nullptr;
  // The pointer leads into the table, so it must not be kept across SaveData or ClearData.
  auto found = std::ranges::find(list->second, buildId, &RoadBakingData::buildId);
  return found == list->second.end() ? nullptr : &*found;
}
