// Buys all that a panel sells, page by page and level by level, and compares what it promises with what comes. A number in green
// stands on the right of the present one, and a bar has a paler part: both have to be the present ones after the press.
#include "app/players/Buttons.h"
#include "app/players/WhatIf.h"
#include "core/items/ItemManager.h"
#include "engine/base/Numbers.h"
#include "engine/play/PlayWords.h"
#include "engine/play/ScriptHand.h"
#include "engine/ui/Text.h"
#include "ui/gear/panels/GearPanel.h"
#include "ui/gear/panels/Pager.h"
#include "ui/gear/panels/SliderProperty.h"
#include "ui/shell/remote/IptvManager.h"
#include "ui/shop/buttons/ButtonPayConfig.h"

namespace {

// Seconds until a press on a new offer counts, and until its panel shows what it has brought.
constexpr float kSeen = 0.5f;

struct Promise {
  std::function<float()> now;
  float next;
};

bool isGreen(const Text& text) {
  return text.colour().to8() == Rgba8{0x8d, 0xff, 0x6a, 0xff};
}

// The first one in it, such as 10 in "金币:+10%".
std::optional<float> numberIn(const std::string& text) {
  std::size_t from = text.find_first_of("0123456789"), to = text.find_first_not_of("0123456789.", from);
  if (from == text.npos) return {};
  return toFloat(text.substr(from, to - from), 0);
}

Vec2 placeOf(Text& text) {
  Vec3 place = text.object().toWorld(Vec3(text.rectangle().bounds().centre(), 0));
  return {place.x, place.y};
}

Ref<Text> nearestLeftOf(Text& next, const Refs<Text>& numbers) {
  constexpr float kSameLine = 10;
  Ref<Text> nearest;
  for (const Ref<Text>& one : numbers) {
    Vec2 way = placeOf(next) - placeOf(*one);
    if (isGreen(*one) || std::abs(way.y) > kSameLine || way.x <= 0) continue;
    if (!nearest || placeOf(*one).x > placeOf(*nearest).x) nearest = one;
  }
  return nearest;
}

std::vector<Promise> promisesOn(Object& panel) {
  std::vector<Promise> promises;
  Refs<Text> numbers = panel.getAllBelow<Text>(Inactive::LeaveOut);
  std::erase_if(numbers, [](const Ref<Text>& text) { return !numberIn(text->text()); });
  for (const Ref<Text>& next : numbers)
    if (Ref<Text> now = isGreen(*next) ? nearestLeftOf(*next, numbers) : nullptr)
      promises.push_back({[now] { return numberIn(now->text()).value_or(0); }, *numberIn(next->text())});
  for (const Ref<SliderProperty>& bar : panel.getAllBelow<SliderProperty>(Inactive::LeaveOut))
    promises.push_back({[bar] { return bar->m_curSlider->value(); }, bar->m_nextSlider->value()});
  return promises;
}

// The one that raises a thing by a level comes first. What stands beside the plates is about other things, too.
std::optional<ButtonInReach> nextOffer(const GearPanel& panel) {
  for (const ButtonInReach& one : buttonsInReach()) {
    Ref<ButtonPayConfig> price = one.button->object().get<ButtonPayConfig>();
    const Object* plate = one.button->object().parent();
    if (price && price->isBuy() && plate != &panel.object() && plate->isBelow(panel.object())) return one;
  }
  return {};
}

// All numbers on its plate are those of what the button sells.
void buy(GearPanel& panel, const ButtonInReach& offer) {
  const Object& button = offer.button->object();
  GearPanel::Thing thing = panel.thing();
  std::string owned = ItemManager::instance->GetItemDataString();
  std::vector<Promise> promises = promisesOn(*button.parent());
  tap(offer);
  ScriptHand::pass(kSeen);
  if (ItemManager::instance->GetItemDataString() == owned)
    throw std::runtime_error(button.path() + " sells nothing");
  if (panel.thing() != thing) return;  // the panel goes on with something else
  for (const Promise& one : promises)
    if (float now = one.now(); now != one.next)
      throw std::runtime_error(fmt::format(
          "{} promises {} for {} and brings {}", button.path(), one.next, thing->Iitem()->name, now));
}

std::string buyThemAll() {
  ScriptHand::pass(kSeen);
  auto* front = dynamic_cast<GearPanel*>(IptvManager::Instance->CurrentPanel().get());
  if (!front) throw std::runtime_error("the panel in front makes nothing stronger");
  GearPanel& panel = *front;
  Ref<Pager> pager = panel.object().get<Pager>();
  for (int pages = pager ? pager->count() : 1; pages > 0; --pages) {
    while (auto offer = nextOffer(panel)) buy(panel, *offer);
    if (!pager) break;
    pager->Next();
    ScriptHand::pass(kSeen);
  }
  return {};
}

// On the panel that lies in front, in a copy of the game. It fails at the first promise that is not kept.
const PlayCommand word("buy all", [](PlayLine&) { WhatIf::play({buyThemAll}); });

}  // namespace
