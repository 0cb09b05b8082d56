// Holds the road that is edited, and shows it as the game would build it.
#pragma once

#include "leveldata/editor/DataSerializableBehavior.h"
#include "leveldata/editor/TrackPreview.h"
#include "leveldata/track/Segment.h"

class SegmentGeneratorEditorBehavior final : public DataSerializableBehavior {
 public:
  static const Class description;

  int testRandomSeed = 0;
  std::shared_ptr<Segment> segmentGenerator;

  const IDataSerializableFactory* GetFactory() override { return &SegmentFactory::Instance; }
  IDataSerializable GetDataSerializable() override;
  void SetDataSerializable(const IDataSerializable& data) override { segmentGenerator = data.as<Segment>(); }

  void ShowTree() { CreateProxyObjects(); }  // anew, from the record

  void onLateFrame() override;

 private:
  static constexpr int kMostChunks = 32;
  std::vector<TrackPreview> m_chunks;
};
