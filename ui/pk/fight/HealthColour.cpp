// Colours a bar by what is left on it. It stands on the fill of a slider.
#include "engine/scene/Class.h"
#include "engine/ui/Image.h"
#include "engine/ui/Slider.h"

class HealthColour final : public Component {
 public:
  static const Class description;

  bool isOpponent = false;  // he is weak at 33 % already, the hero below that

  void onRectResized() override {
    static constexpr Rgba kMuch{0.43f, 0.86f, 0.35f, 1}, kLittle{1, 0.78f, 0.2f, 1}, kLeast{1, 0.3f, 0.2f, 1};
    Ref<Slider> bar = object().getAbove<Slider>();
    float share = bar->value() / bar->maximum();
    bool isWeak = isOpponent ? share <= 0.33f : share < 0.33f;
    object().get<Image>()->setColour(share >= 0.66f ? kMuch : isWeak ? kLeast : kLittle);
  }
};

const Class HealthColour::description =
    Class::of<HealthColour>("HealthColour").FIELDS(HealthColour, isOpponent);
